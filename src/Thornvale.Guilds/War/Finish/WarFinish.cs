using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>Shows once how a war has ended. Its notice waits until the result is there.</summary>
public sealed class WarFinish(GuildWarService war, Gamestate gamestate, InGameNotificationsService notifications, GuildWarsFeature feature, ConditionalPanelManager overlays,
    BackButtonManager backButton, WindowStack windowStack, WarMemberWindows members, AnalyticsManager analytics)
{
    /// <summary>The server's word for a war of long ago.</summary>
    const string Forgotten = "NOT_FOUND";

    GuildWarFinishPanel? _shown;
    bool _isShowing, _hasFailed, _isAway;

    public bool IsWaiting => _isShowing || !_hasFailed && gamestate.NotificationCollection.Has<GuildWarFinishedDetails>();

    /// <summary>The player has come back: what failed before may work now.</summary>
    public void TryAgain() => (_hasFailed, _isAway) = (false, false);

    /// <summary>The player is led away from the war, and the result with it. One that is still on its way waits until he comes back to the map.</summary>
    public Task Leave()
    {
        _isAway = true;
        _shown?.Leave();
        return overlays.HideOverlay(_shown);
    }

    public async Task Show()
    {
        if (_isShowing) return;
        _isShowing = true;
        try
        {
            var warId = gamestate.NotificationCollection.GetNotifications<GuildWarFinishedDetails>().MaxBy(notice => notice.Key).Value.WarLocationId;
            var result = await war.GetWarResult(warId, isLatest: true);
            if (_isAway || feature.Current != GuildWarsFeaturePanel.WAR) return;
            _hasFailed = !result.Success && result.Error.Name != Forgotten;
            if (_hasFailed) await WindowsHelper.PushErrorWindow(windowStack, result.Error!);
            else notifications.ClearNotification<GuildWarFinishedDetails>();
            if (!result.Success) return;
            Report(result.Data!, warId);
            var best = gamestate.HeroCollection.AllItemsEnumerable.OrderByDescending(hero => hero.Power).Take(Team.GUILD_WAR_HERO_SLOTS);
            await ShowResult(_shown = new(result.Data!, warId, [.. best], members));
        }
        finally { (_isShowing, _shown) = (false, null); }
    }

    void Report(WarResultData result, string warId)
    {
        var (opponentId, opponent) = result.GuildsResults.FirstOrDefault(guild => guild.Key != result.UserGuildId);
        var ours = result.GuildsResults.GetValueOrDefault(result.UserGuildId);
        analytics.Send(analytics.GuildWarEvents.WarSummaryEvent(warId, opponentId ?? "", result.Status, result.Mvp.Profile?.UserId ?? -1, result.Svp.Profile?.UserId ?? -1,
            result.UserPoints, ours?.Points ?? 0, opponent?.Points ?? 0, ours?.TreasureHouses ?? 0));
        analytics.Send(analytics.GuildWarEvents.GuildEloChanged(warId, result.LeagueScores.CurrentPoints, result.LeagueScores.League, result.LeagueScores.ScoreChange));
    }

    async Task ShowResult(GuildWarFinishPanel panel)
    {
        var byKey = false;
        backButton.PushPriorityAction(() =>
        {
            byKey = true;
            panel.Continue();
        });
        await overlays.ShowOverlay(panel);
        var goesOn = await panel.Continued;
        if (!byKey) backButton.PopPriorityAction();
        await overlays.HideOverlay(panel);
        if (goesOn && feature.Exists(GuildWarsFeaturePanel.REWARDS)) await feature.Open(GuildWarsFeaturePanel.REWARDS, panel.WarId);
    }
}
