namespace Thornvale.Combat.Engine;

/// <summary>A way of sharing out turns.</summary>
interface IQueueHandler
{
    /// <summary>Prepares the living creatures for a new wave, but not the one whose turn is under way.</summary>
    void InitializeSpeedOnNewWave(IReadOnlyList<CreatureBattleState> waiting);

    void OnStartCreatureTurn(CreatureBattleState creature);

    void OnEndCreatureTurn(CreatureBattleState creature);

    /// <summary>Goes on to the moment at which the next creature acts.</summary>
    void AdvanceTime(BattlefieldContext battlefieldContext, IReadOnlyList<CreatureBattleState> alive);

    /// <summary>Fills the span with those who act next. There is at least one creature.</summary>
    void CalculateNextCreatures(IReadOnlyList<CreatureBattleState> creatures, Span<CreatureBattleState> next);
}
