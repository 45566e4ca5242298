using Thornvale.Core.Model.Battle;

namespace Thornvale.Battles.Window.SpeedBattle;

public enum SpeedBattleStatus { NOT_STARTED, RUNNING, COMPLETED, ERROR, CANCELLED }

/// <summary>How far a battle of a series is.</summary>
/// <param name="StartTimestamp">In server seconds.</param>
/// <param name="ReachEndTurn">The battle was over because it had no more turns.</param>
public sealed record SpeedBattleState(int Index, SpeedBattleStatus Status, long StartTimestamp = 0, BattleStatus Result = BattleStatus.UNDEFINED,
    bool ReachEndTurn = false, int TurnLimit = 0);
