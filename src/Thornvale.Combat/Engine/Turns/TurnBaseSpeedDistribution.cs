namespace Thornvale.Combat.Engine;

/// <summary>Everybody acts once in each cycle, the fastest first.</summary>
sealed class TurnBaseSpeedDistribution : IQueueHandler
{
    readonly CreatureBattleStateSpeedComparer _comparer = new();

    public void InitializeSpeedOnNewWave(IReadOnlyList<CreatureBattleState> waiting)
    {
        foreach (var creature in waiting)
            creature.TurnStatus = CreatureTurnStatus.PENDING;
    }

    public void OnStartCreatureTurn(CreatureBattleState creature) => creature.TurnStatus = CreatureTurnStatus.NOW;

    public void OnEndCreatureTurn(CreatureBattleState creature) => creature.TurnStatus = CreatureTurnStatus.DONE;

    public void AdvanceTime(BattlefieldContext battlefieldContext, IReadOnlyList<CreatureBattleState> alive)
    {
        if (!alive.All(creature => creature.TurnStatus == CreatureTurnStatus.DONE))
            return;
        foreach (var creature in battlefieldContext.GetAllCreatures())
            creature.TurnStatus = CreatureTurnStatus.PENDING;
    }

    public void CalculateNextCreatures(IReadOnlyList<CreatureBattleState> creatures, Span<CreatureBattleState> next)
    {
        var fastestFirst = creatures.OrderDescending(_comparer).ToArray();
        var done = Array.ConvertAll(fastestFirst, creature => creature.TurnStatus == CreatureTurnStatus.DONE);
        for (var place = 0; place < next.Length; place++)
        {
            var chosen = Array.IndexOf(done, false);
            if (chosen < 0)
            {
                Array.Clear(done);
                chosen = 0;
            }
            done[chosen] = true;
            next[place] = fastestFirst[chosen];
        }
    }
}
