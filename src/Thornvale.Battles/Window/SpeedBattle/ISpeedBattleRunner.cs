using Thornvale.Battles.Modes;

namespace Thornvale.Battles.Window.SpeedBattle;

/// <summary>The battle mode behind a series of battles that are not shown.</summary>
public interface ISpeedBattleRunner
{
    Task<Result<BattleInProgress>> StartBattle();

    /// <summary>Tells the server how it ended.</summary>
    Task<Result<BattleResults>> FinishBattle(BattleInProgress battle, BattleStatus result);

    /// <summary>The player has seen how the series ended.</summary>
    void Continue();
    void ShowBattleStats(int battleIndex);
}
