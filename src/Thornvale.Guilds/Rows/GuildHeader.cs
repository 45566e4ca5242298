namespace Thornvale.Guilds;

/// <summary>A guild above its members: its banner on the castle's wall, and what it says of itself.</summary>
public sealed class GuildHeader : Component
{
    [SceneField] ImageFromBundle2 _banner = null!;
    [SceneField] Text _name = null!, _about = null!, _description = null!, _members = null!, _power = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GuildWords _words = null!;

    public void Setup(Guild guild)
    {
        _banner.Setup(AssetPaths.GuildBanner(guild.Banner));
        _name.Value = Text.Escape(guild.Name);
        _about.Value = _words.About(guild);
        _description.Value = Text.Escape(_texts.GetTextOrWords(guild.Description));
        _members.Value = _texts.FormatAsScope(guild.MembersCount, guild.MaxMembers);
        _power.Value = _texts.FormatAsNumber(guild.GuildPower);
    }
}
