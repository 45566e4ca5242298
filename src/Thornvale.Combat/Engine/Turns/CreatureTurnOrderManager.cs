namespace Thornvale.Combat.Engine;

/// <summary>Decides who acts next, and foresees the turns after that.</summary>
public sealed class CreatureTurnOrderManager(Distribution distribution, BattlefieldContext context)
{
    public const int QUEUE_LENGTH = 6;

    readonly IQueueHandler _queueHandler = distribution switch
    {
        Distribution.TURN_BASED => new TurnBaseSpeedDistribution(),
        Distribution.RAW_SPEED_GAIN => new TimeBasedQueue(false),
        Distribution.SPEED_GAIN_WITH_HANDICAP => new TimeBasedQueue(true),
        _ => throw new ArgumentOutOfRangeException(nameof(distribution), distribution, null),
    };

    public void OnBattleSetup() => SetQueuePlaces();

    public void OnNewWave() => SetQueuePlaces();

    public void OnWaveStarted()
    {
        var waiting = context.GetAliveCreatures();
        if (context.CurrentTurn is { } turn)
            waiting.Remove(turn.Creature);
        _queueHandler.InitializeSpeedOnNewWave(waiting);
        SetQueuePlaces();
    }

    public void OnHeroTeamRevived() => OnWaveStarted();

    /// <summary>Some creature must be alive.</summary>
    public CreatureBattleState TakeNextCreature()
    {
        _queueHandler.AdvanceTime(context, context.GetAliveCreatures());
        return SetQueuePlaces()[0];
    }

    public void OnTurnSetup(CreatureBattleState creature) => _queueHandler.OnStartCreatureTurn(creature);

    public void EndCreatureTurn(CreatureBattleState creature) => _queueHandler.OnEndCreatureTurn(creature);

    public CreatureBattleState[] CalculateNextCreatures(int length)
    {
        var alive = context.GetAliveCreatures();
        if (alive.Count == 0)
            return [];
        var next = new CreatureBattleState[length];
        _queueHandler.CalculateNextCreatures(alive, next);
        return next;
    }

    public CreatureQueue GetCreatureQueue()
    {
        var next = CalculateNextCreatures(QUEUE_LENGTH);
        // A new wave makes others as ready as the one whose turn still goes on.
        if (context.CurrentTurn is { Creature: { Alive: true } acting } && next[0] != acting)
        {
            var others = next.ToList();
            others.Remove(acting);
            next = [acting, .. others.Take(QUEUE_LENGTH - 1)];
        }
        return new(next, context.CurrentTurn != null, context.TurnIndex);
    }

    /// <summary>Skills may prefer targets by their place in the queue.</summary>
    CreatureBattleState[] SetQueuePlaces()
    {
        var next = CalculateNextCreatures(QUEUE_LENGTH);
        foreach (var creature in context.HeroTeam.AllCreatures())
            creature.QueuePlace = CreatureBattleState.NOT_QUEUED;
        foreach (var creature in context.EnemyTeam.AllCreatures())
            creature.QueuePlace = CreatureBattleState.NOT_QUEUED;
        for (var place = 0; place < next.Length; place++)
            next[place].QueuePlace = Math.Min(next[place].QueuePlace, place);
        return next;
    }
}
