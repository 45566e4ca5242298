namespace Thornvale.Battles.Window.SpeedBattle;

/// <summary>The battle mode behind a series of battles, as the panel sees it.</summary>
public interface ISpeedBattlePanelMediator
{
    /// <summary>The player has seen how the series ended.</summary>
    void Continue();
    void ShowBattleStats(int battleIndex);
}
