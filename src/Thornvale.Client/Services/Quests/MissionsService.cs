namespace Thornvale.Client.Services.Quests;

public enum MissionsGroupType { UNDEFINED, DAILY, WEEKLY, MONTHLY }

/// <summary>Small tasks that come again each day, week and month.</summary>
public sealed class MissionsService(Gamestate gamestate, ClaimMissionMessage claimMission)
{
    /// <summary>Those that the player can see.</summary>
    public List<Mission> GetMissions(MissionsGroupType group) => GetSet(group)?.Missions.FindAll(mission => !mission.Locked) ?? [];

    /// <summary>When the next ones come.</summary>
    public long GetMissionsResetTimestamp(MissionsGroupType group) => GetSet(group)?.ResetTimestamp ?? 0;

    /// <summary>Whether a prize of the group waits.</summary>
    public bool HasNotification(MissionsGroupType group)
    {
        var type = group switch
        {
            MissionsGroupType.DAILY => NotificationType.DAILY_MISSION,
            MissionsGroupType.WEEKLY => NotificationType.WEEKLY_MISSION,
            _ => NotificationType.MONTHLY_MISSION,
        };
        return gamestate.NotificationCollection.CheckNotification<DailyMissionNotificationDetails>(news => news.Type == type);
    }

    /// <returns>What the player has received. The notices of the mission are gone by then.</returns>
    public async Task<Result<List<RewardItem>>> ClaimMission(string missionId)
    {
        var answer = await claimMission.DecideAsync(new() { MissionId = missionId });
        return new(answer, answer.Response.Rewards);
    }

    /// <summary>The kind of a mission, for the statistics.</summary>
    public static string GetMissionType(string id) =>
        id.StartsWith("daily", StringComparison.Ordinal) ? "Daily"
        : id.StartsWith("weekly", StringComparison.Ordinal) ? "Weekly"
        : id.StartsWith("monthly", StringComparison.Ordinal) ? "Monthly" : "";

    MissionsSet? GetSet(MissionsGroupType group) => group switch
    {
        MissionsGroupType.DAILY => gamestate.DailyMissions,
        MissionsGroupType.WEEKLY => gamestate.WeeklyMissions,
        MissionsGroupType.MONTHLY => gamestate.MonthlyMissions,
        _ => null,
    };
}
