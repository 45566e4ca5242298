namespace Thornvale.Combat.Engine;

/// <summary>The first action of a battle.</summary>
public sealed class BattleStarted : IBattleFieldAction
{
    public CreatureQueue CreatureQueue { get; init; }
    public required CreatureTeam Heroes { get; init; }
    public required CreatureTeam Enemies { get; init; }
    public int CurrentWave { get; init; }
    public int TotalWavesCount { get; init; }
}

public sealed class WaveStarted : IBattleFieldAction
{
    public CreatureQueue CreatureQueue { get; init; }
}

/// <summary>A wave is defeated and another one comes.</summary>
public sealed class NewWaveAction : IBattleFieldAction
{
    public CreatureQueue CreatureQueue { get; init; }
    public BattleActionChanges Changes { get; } = new();
}

public sealed class StartTurnAction : IBattleFieldAction
{
    public required CreatureBattleState Attacker { get; init; }
    public int MovesLimit { get; init; }
    public int TurnCounter { get; init; }

    /// <summary>The attacker lives.</summary>
    public bool Active { get; set; }

    /// <summary>What a tutorial changed at the start of the turn.</summary>
    public BattleActionChanges Changes { get; } = new();
    public CreatureQueue CreatureQueue { get; init; }
}

/// <summary>The creature is not awake and loses its turn.</summary>
public sealed class SkipTurnAction : IBattleFieldAction
{
    public required CreatureBattleState Attacker { get; init; }
    public CreatureQueue CreatureQueue { get; init; }
}

public sealed class EndTurnAction : IBattleFieldAction
{
    public required CreatureBattleState Attacker { get; init; }
    public CreatureQueue CreatureQueue { get; init; }
}

/// <summary>All heroes are dead; the player decides whether to revive them.</summary>
public sealed class AskForReviveAction : IBattleFieldAction;

public sealed class ReviveAction : IBattleFieldAction
{
    public BattleActionChanges Changes { get; } = new();
}

/// <summary>The last action of a battle.</summary>
public sealed class EndGameAction(BattleStatus battleResult) : IBattleFieldAction
{
    public BattleStatus BattleResult { get; } = battleResult;
}

/// <summary>Changes made from outside the battle's course, by developer tools or a tutorial.</summary>
public sealed class DebugRefreshAction : IBattleFieldAction
{
    public BattleActionChanges Changes { get; } = new();
}
