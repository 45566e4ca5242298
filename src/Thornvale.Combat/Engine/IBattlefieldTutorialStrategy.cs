namespace Thornvale.Combat.Engine;

/// <summary>A tutorial's hold on the battle.</summary>
public interface IBattlefieldTutorialStrategy
{
    /// <summary>Scripts the board, if the tutorial wants to.</summary>
    ICustomBoardStrategy? CustomBoard { get; }

    void StartBattle(CreatureTeam heroTeam, CreatureTeam enemyTeam, List<IBattleFieldAction> actions);

    void StartTurn(CreatureBattleState creatureBattleState, CreatureTeam currentTurnAttackers, BattleActionChanges changes);
}
