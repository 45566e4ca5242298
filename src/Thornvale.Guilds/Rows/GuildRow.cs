namespace Thornvale.Guilds;

/// <summary>A guild in a list. What a list offers beside a look at it stands in its slot.</summary>
public sealed class GuildRow : Component
{
    [SceneField] ImageFromBundle2 _banner = null!;
    [SceneField] Text _name = null!, _about = null!, _description = null!, _members = null!, _power = null!;
    [SceneField] ActionButton _view = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GuildWords _words = null!;
    Action? _opened;

    public void Setup(Guild guild, Action open)
    {
        _opened = open;
        _banner.Setup(AssetPaths.GuildBanner(guild.Banner));
        _name.Value = Text.Escape(guild.Name);
        _about.Value = _words.About(guild);
        _description.SetText(Text.Escape(_texts.GetTextOrWords(guild.Description)));
        _members.Value = _texts.FormatAsScope(guild.MembersCount, guild.MaxMembers);
        _power.Value = _texts.FormatAsNumber(guild.GuildPower);
    }

    protected override void Awake() => _view.Subscribe(() => _opened?.Invoke());
}
