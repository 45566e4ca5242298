namespace Thornvale.Combat.Engine;

/// <summary>What requests, summaries and reports say of a finished battle.</summary>
public static class BattleStatsHelper
{
    /// <summary>How often the player's dragon has used its skill.</summary>
    public static int GetDragonSkillCount(BattlefieldStats stats) =>
        stats.CreaturesStats.Creatures.Values.FirstOrDefault(data => data is { Team: BattleTeam.HEROES, Type: BattleInvokerType.DRAGON })?.SkillUsed ?? 0;
}
