namespace Thornvale.Battles.Window.SpeedBattle;

public enum SpeedBattleStatus { NOT_STARTED, RUNNING, COMPLETED, ERROR, CANCELLED }

/// <summary>How far a battle of a series is. Times are server seconds.</summary>
public sealed record SpeedBattleState(int Index, SpeedBattleStatus Status)
{
    public string BattleGuid { get; init; } = "";
    public long StartTimestamp { get; init; }
    public long EndTimestamp { get; init; }
    public BattleStatus Result { get; init; }
    public int TurnLimit { get; init; }

    /// <summary>The battle was over because it had no more turns.</summary>
    public bool ReachEndTurn { get; init; }

    /// <summary>The player has not waited for its end.</summary>
    public bool IsStopped { get; init; }
}
