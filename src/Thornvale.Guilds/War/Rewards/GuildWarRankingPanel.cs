using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>The best guilds of all, or of one league, and the place of the player's own.</summary>
public sealed class GuildWarRankingPanel(GuildWarRankingService ranking, Gamestate gamestate, WindowStack windowStack, AnalyticsManager analytics)
    : SelectableModelBase, IWarRewardsTab, IChanges
{
    public event Action? OnChange;

    /// <summary>All guilds without one.</summary>
    public GuildWarLeague DisplayedLeague { get; private set; }
    public IReadOnlyList<GuildWarRankEntry>? GuildRanks { get; private set; }
    /// <summary>Only where it belongs.</summary>
    public GuildWarRankEntry? PlayerGuild { get; private set; }

    public bool IsOwn(GuildWarRankEntry guild) => guild.GuildId == gamestate.ClanId;

    public override void Selected() => Load().Forget();

    public override void Deselected()
    {
        ranking.ClearCache();
        base.Deselected();
    }

    public void SetLeagueFilter(GuildWarLeague league)
    {
        if (league == DisplayedLeague) return;
        DisplayedLeague = league;
        Load().Forget();
    }

    /// <summary>Only the league that was chosen last is shown, whenever the answers come.</summary>
    async Task Load()
    {
        var (league, cancel) = (DisplayedLeague, CancelOnDeselect());
        (GuildRanks, PlayerGuild) = (null, null);
        OnChange?.Invoke();
        var ranks = await ranking.GetRanksByLeague(league);
        var own = await ranking.GetPlayerGuildRank();
        if (cancel.IsCancellationRequested || league != DisplayedLeague) return;
        GuildRanks = ranks.Data ?? [];
        // Its place in the league is another one than among all.
        PlayerGuild = GuildRanks.FirstOrDefault(IsOwn) ?? (own is { RankingPlace: > 0 } && (league == GuildWarLeague.UNDEFINED || league == own.GuildWarLeague) ? own : null);
        OnChange?.Invoke();
        analytics.Send(analytics.GuildWarEvents.GuildRankingTab(
            league == GuildWarLeague.UNDEFINED ? "Best_100" : $"{league.ToString()[0]}{league.ToString()[1..].ToLowerInvariant()}_league",
            own?.GuildWarLeague ?? GuildWarLeague.UNDEFINED, own?.Score ?? 0));
        if (!ranks.Success) await WindowsHelper.PushErrorWindow(windowStack, ranks.Error);
    }
}
