namespace Thornvale.Combat.Engine;

/// <summary>Every creature fills a gauge as fast as it is, and acts when the gauge is full. Enemies may fill it twice as fast.</summary>
sealed class TimeBasedQueue(bool enemyHandicap) : IQueueHandler
{
    const int MAX_SPEED = 100;
    const float EnemyHandicap = 2;

    bool _firstTurnPassed;

    float GetRate(CreatureBattleState creature) =>
        enemyHandicap && _firstTurnPassed && creature.Team == BattleTeam.ENEMIES ? creature.SpeedGainFactor * EnemyHandicap : creature.SpeedGainFactor;

    public void InitializeSpeedOnNewWave(IReadOnlyList<CreatureBattleState> waiting)
    {
        _firstTurnPassed = false;
        var fastest = 0f;
        foreach (var creature in waiting)
            fastest = Math.Max(fastest, creature.SpeedGainFactor);
        if (fastest <= 0)
            return;
        foreach (var creature in waiting)
            creature.Speed = MAX_SPEED / (double)fastest * creature.SpeedGainFactor;
    }

    public void OnStartCreatureTurn(CreatureBattleState creature) { }

    public void OnEndCreatureTurn(CreatureBattleState creature) => creature.Speed = 0;

    public void AdvanceTime(BattlefieldContext battlefieldContext, IReadOnlyList<CreatureBattleState> alive)
    {
        CreatureBattleState[] next = [alive[0]];
        CalculateNextCreatures(alive, next);
        var rate = (double)GetRate(next[0]);
        // When nobody is fast at all, the gauges stay as they are and the first creature acts.
        if (rate > 0)
        {
            var time = (MAX_SPEED - next[0].Speed) / rate;
            foreach (var creature in alive)
                creature.Speed += time * GetRate(creature);
        }
        _firstTurnPassed = true;
    }

    public void CalculateNextCreatures(IReadOnlyList<CreatureBattleState> creatures, Span<CreatureBattleState> next)
    {
        Span<double> rates = stackalloc double[creatures.Count];
        Span<double> gauges = stackalloc double[creatures.Count];
        for (var i = 0; i < creatures.Count; i++)
        {
            rates[i] = GetRate(creatures[i]);
            gauges[i] = creatures[i].Speed;
        }
        for (var place = 0; place < next.Length; place++)
        {
            var chosen = 0;
            var shortest = (double)float.MaxValue;
            for (var i = 0; i < creatures.Count; i++)
            {
                var time = (MAX_SPEED - gauges[i]) / rates[i];
                if (rates[i] > 0 && time < shortest)
                {
                    shortest = time;
                    chosen = i;
                }
            }
            if (rates[chosen] > 0)
            {
                for (var i = 0; i < creatures.Count; i++)
                    gauges[i] += shortest * rates[i];
                gauges[chosen] = 0;
            }
            next[place] = creatures[chosen];
        }
    }
}
