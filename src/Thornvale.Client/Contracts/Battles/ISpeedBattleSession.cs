using Thornvale.Core.Model.Battle;

namespace Thornvale.Client.Contracts.Battles;

/// <summary>A series of battles that are fought without being shown.</summary>
public interface ISpeedBattleSession
{
    /// <summary>Any battle of the series has got further.</summary>
    event Action? OnBattleStageChanged;

    bool IsCompleted { get; }

    /// <summary>The series ends as soon as it can.</summary>
    bool IsAborting { get; }

    /// <summary>The running battle ends as soon as it can.</summary>
    bool IsStoppingBattle { get; }

    /// <summary>Once; later calls do nothing.</summary>
    void StartSessions();
    void AbortSession();
    void AbortBattle();

    /// <summary>All battles of the series, in order.</summary>
    IReadOnlyList<SpeedBattleState> GetSessionsState();
    bool TryGetCurrentRunningBattleStartTimestamp(out long start);
}

public enum SpeedBattleStatus { NOT_STARTED, RUNNING, COMPLETED, ERROR, CANCELLED }

/// <param name="StartTimestamp">In server seconds.</param>
/// <param name="ReachEndTurn">The battle was over because it had no more turns.</param>
public sealed record SpeedBattleState(int Index, SpeedBattleStatus Status, long StartTimestamp = 0, BattleStatus Result = BattleStatus.UNDEFINED,
    bool ReachEndTurn = false, int TurnLimit = 0);
