namespace Thornvale.Battles.Modes;

/// <summary>Where a battle stands on its road. Each mode uses those that it needs.</summary>
public enum BattleStage
{
    /// <summary>There is no battle, or the player leaves it for good.</summary>
    NONE,
    TEAM_SELECTION,
    HEROES_EDIT,
    DRAGON_EDIT,
    BOOSTERS_EDIT,
    MULTIBATTLE_SELECTION,
    /// <summary>The server starts the battle, and everything is made ready for it.</summary>
    LOAD_BATTLE,
    BATTLE,
    SPEED_BATTLES,
    BATTLE_RESULT_NOTIFICATIONS,
    BATTLE_SUMMARY,
    BATTLE_STATS,
    ERROR,
}

/// <summary>What a mode leaves with the back button: going back, or back to the feature, leads to this stage of this battle.</summary>
public sealed record BattleInProgressParameters(BattleStage Stage, BattleRun? Run);
