namespace Thornvale.Guilds.War;

/// <summary>A guild with its place, its league and its points.</summary>
public sealed class GuildWarRankingRow : Component
{
    [SceneField] BadgePresenter _place = null!;
    [SceneField] ImageFromBundle2 _banner = null!, _league = null!;
    [SceneField] Image _ground = null!;
    [SceneField] Text _name = null!, _score = null!;
    [SceneField] LocalizableText _leagueName = null!;
    [SceneField] SceneObject _halo = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(GuildWarRankEntry guild, bool isOwn)
    {
        _place.Setup(guild.RankingPlace - 1);
        _banner.Setup(AssetPaths.GuildBanner(guild.GuildBanner));
        _league.Setup(WarLeague.Icon(guild.GuildWarLeague.ToString()));
        _leagueName.IDS = WarLeague.NameIds(guild.GuildWarLeague.ToString());
        _ground.Color = WarLeague.GetColor(guild.GuildWarLeague);
        _name.Value = Text.Escape(guild.GuildName);
        _score.Value = _texts.FormatAsNumber(guild.Score);
        _halo.SetActive(isOwn);
    }
}
