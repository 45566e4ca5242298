using System.Numerics;

namespace Thornvale.Guilds.War;

public sealed class GuildWarRankingPanelPresenter : PanelBase<GuildWarRankingPanel>, IUpdate
{
    const float GlowTime = .3f, SlideTime = .25f, Slide = 40;

    /// <summary>All, then the best league first.</summary>
    static readonly GuildWarLeague[] Leagues = [GuildWarLeague.UNDEFINED, .. Enum.GetValues<GuildWarLeague>().Where(league => league != GuildWarLeague.UNDEFINED).Reverse()];

    [SceneField] DropdownPresenter _league = null!;
    [SceneField] ImageFromBundle2 _shield = null!;
    [SceneField] Image _glow = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] GuildWarRankingRow _own = null!;
    [SceneField] SceneObject _loading = null!, _noGuilds = null!;
    Vector2 _place;

    public override void Initialize()
    {
        _place = _own.Rect.AnchoredPosition;
        _list.SetViews<GuildWarRankingRow, GuildWarRankEntry>(_row, (row, guild) => row.Setup(guild, Model.IsOwn(guild)));
    }

    protected override void BindModel()
    {
        _league.Setup("", [.. Leagues.Select(league => new DropdownChoice(league == GuildWarLeague.UNDEFINED ? "guild_war.ranking.all" : WarLeague.NameIds(league.ToString()),
            () => Model.SetLeagueFilter(league)))], Array.IndexOf(Leagues, Model.DisplayedLeague));
        _own.Object.SetActive(false);
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _loading.SetActive(Model.GuildRanks == null);
        _noGuilds.SetActive(Model.GuildRanks is { Count: 0 });
        _list.SetContent(Model.GuildRanks ?? [], guild => guild.GuildId);
        if (Model.PlayerGuild is { } own) _own.Setup(own, isOwn: true);
        var shown = Model.DisplayedLeague == GuildWarLeague.UNDEFINED ? GuildWarLeague.CHALLENGER : Model.DisplayedLeague;
        _shield.Setup(WarLeague.Icon(shown.ToString()));
        _glow.ColorTo(WarLeague.GetColor(shown), GlowTime);
    }

    /// <summary>The player's own guild stands below the others while its row is out of sight.</summary>
    void IUpdate.Update(float dt)
    {
        var isPinned = HasModel && Model.PlayerGuild is { } own && !IsInSight(own);
        if (isPinned == _own.Object.ActiveSelf) return;
        _own.Object.SetActive(isPinned);
        _own.Rect.KillTweens();
        if (isPinned) _own.Rect.MoveTo(_place, SlideTime).From(_place - new Vector2(0, Slide)).Ease(Eases.OutCubic);
    }

    bool IsInSight(GuildWarRankEntry guild) =>
        _list.GetView(guild.GuildId) is { WorldBox: var row } && _list.Rect.WorldBox is var list && row.Min.Y < list.Max.Y && row.Max.Y > list.Min.Y;
}
