using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.State;

namespace Thornvale.Guilds.War;

public sealed class GuildWarRankingPanelPresenter : PanelBase<GuildWarRankingPanel>
{
    [SceneField] DropdownPresenter _league = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] GuildWarRankingRow _own = null!;
    [SceneField] SceneObject _loading = null!, _noGuilds = null!;

    public override void Initialize()
    {
        _list.SetViews<GuildWarRankingRow, GuildWarRankEntry>(_row, (row, guild) => row.Setup(guild, Model.IsOwn(guild)));
        _league.Setup("", [.. Enum.GetValues<GuildWarLeague>().Select(league => new DropdownChoice(league == GuildWarLeague.UNDEFINED ? "guild_war.ranking.all" : WarLeague.NameIds(league.ToString()),
            () => Model.SetLeagueFilter(league)))]);
    }

    protected override void BindModel()
    {
        _league.SetHeadElement((int)Model.DisplayedLeague);
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _loading.SetActive(Model.GuildRanks == null);
        _noGuilds.SetActive(Model.GuildRanks is { Count: 0 });
        _list.SetContent(Model.GuildRanks ?? [], guild => guild.GuildId);
        _own.Object.SetActive(Model.PlayerGuild != null);
        if (Model.PlayerGuild is { } own) _own.Setup(own, isOwn: true);
    }
}
