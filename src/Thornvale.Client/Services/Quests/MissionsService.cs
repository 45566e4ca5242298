using Thornvale.Client.Services.Notifications;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Services.Quests;

public enum MissionsGroupType { UNDEFINED, DAILY, WEEKLY, MONTHLY }

/// <summary>Small tasks that come again each day, week and month.</summary>
public sealed class MissionsService(Gamestate gamestate, InGameNotificationsService notifications, GetGamestateMessage getGamestate, ClaimMissionMessage claimMission)
{
    bool _refreshAlreadyRequested;

    /// <summary>Those that the player can see.</summary>
    public List<Mission> GetMissions(MissionsGroupType group) => GetSet(group)?.Missions.FindAll(mission => !mission.Locked) ?? [];

    /// <summary>Only the days are counted down; 0 for the others.</summary>
    public long GetMissionsResetTimestamp(MissionsGroupType group) => group == MissionsGroupType.DAILY ? gamestate.DailyMissions.ResetTimestamp : 0;

    /// <summary>Asks for the new missions, once at a time.</summary>
    public async Task RefreshMissions(CancellationToken cancel = default)
    {
        if (_refreshAlreadyRequested) return;
        _refreshAlreadyRequested = true;
        try { await getGamestate.SendAsync(new() { DirtyOnly = true }, cancel); }
        finally { _refreshAlreadyRequested = false; }
    }

    /// <returns>What the player has received.</returns>
    public async Task<Result<List<RewardItem>>> ClaimMission(string missionId, CancellationToken cancel = default)
    {
        var answer = await claimMission.SendAsync(new() { MissionId = missionId }, cancel);
        return new(answer, answer.Response.Rewards);
    }

    /// <summary>The kind of a mission, for the statistics.</summary>
    public static string GetMissionType(string id) =>
        id.StartsWith("daily", StringComparison.Ordinal) ? "Daily"
        : id.StartsWith("weekly", StringComparison.Ordinal) ? "Weekly"
        : id.StartsWith("monthly", StringComparison.Ordinal) ? "Monthly" : "";

    public void RemoveNotification(string missionId) => notifications.ClearNotification<DailyMissionNotificationDetails>(news => news.MissionId == missionId);

    public void RemoveAllNotifications() => notifications.ClearNotification<DailyMissionNotificationDetails>(news =>
        news.Type is NotificationType.DAILY_MISSION or NotificationType.WEEKLY_MISSION or NotificationType.MONTHLY_MISSION);

    MissionsSet? GetSet(MissionsGroupType group) => group switch
    {
        MissionsGroupType.DAILY => gamestate.DailyMissions,
        MissionsGroupType.WEEKLY => gamestate.WeeklyMissions,
        MissionsGroupType.MONTHLY => gamestate.MonthlyMissions,
        _ => null,
    };
}
