namespace Thornvale.Combat.Engine;

/// <summary>Decides who acts next, and foresees the turns after that.</summary>
public sealed class CreatureTurnOrderManager(Distribution distribution)
{
    public const int QUEUE_LENGTH = 6;

    readonly IQueueHandler _queueHandler = distribution switch
    {
        Distribution.TURN_BASED => new TurnBaseSpeedDistribution(),
        Distribution.RAW_SPEED_GAIN => new TimeBasedQueue(false),
        Distribution.SPEED_GAIN_WITH_HANDICAP => new TimeBasedQueue(true),
        _ => throw new ArgumentOutOfRangeException(nameof(distribution), distribution, null),
    };

    public void OnBattleSetup(BattlefieldContext battlefieldContext) => SetQueuePlaces(battlefieldContext);

    public void OnNewWave(BattlefieldContext battlefieldContext) => SetQueuePlaces(battlefieldContext);

    public void OnWaveStarted(BattlefieldContext battlefieldContext)
    {
        var waiting = battlefieldContext.GetAliveCreatures();
        if (battlefieldContext.CurrentTurn is { } turn)
            waiting.Remove(turn.Creature);
        _queueHandler.InitializeSpeedOnNewWave(waiting);
        SetQueuePlaces(battlefieldContext);
    }

    public void OnHeroTeamRevived(BattlefieldContext battlefieldContext) => OnWaveStarted(battlefieldContext);

    /// <summary>Some creature must be alive.</summary>
    public CreatureBattleState TakeNextCreature(BattlefieldContext battlefieldContext)
    {
        _queueHandler.AdvanceTime(battlefieldContext, battlefieldContext.GetAliveCreatures());
        return SetQueuePlaces(battlefieldContext)[0];
    }

    public void OnTurnSetup(CreatureBattleState creature) => _queueHandler.OnStartCreatureTurn(creature);

    public void EndCreatureTurn(CreatureBattleState creature) => _queueHandler.OnEndCreatureTurn(creature);

    public CreatureBattleState[] CalculateNextCreatures(BattlefieldContext battlefieldContext, int length)
    {
        var alive = battlefieldContext.GetAliveCreatures();
        if (alive.Count == 0)
            return [];
        var next = new CreatureBattleState[length];
        _queueHandler.CalculateNextCreatures(alive, next);
        return next;
    }

    public CreatureQueue GetCreatureQueue(BattlefieldContext battlefieldContext) =>
        new(CalculateNextCreatures(battlefieldContext, QUEUE_LENGTH), battlefieldContext.CurrentTurn != null, battlefieldContext.TurnIndex);

    /// <summary>Skills may prefer targets by their place in the queue.</summary>
    CreatureBattleState[] SetQueuePlaces(BattlefieldContext battlefieldContext)
    {
        var next = CalculateNextCreatures(battlefieldContext, QUEUE_LENGTH);
        foreach (var creature in battlefieldContext.HeroTeam.AllCreatures())
            creature.QueuePlace = CreatureBattleState.NOT_QUEUED;
        foreach (var creature in battlefieldContext.EnemyTeam.AllCreatures())
            creature.QueuePlace = CreatureBattleState.NOT_QUEUED;
        for (var place = 0; place < next.Length; place++)
            next[place].QueuePlace = Math.Min(next[place].QueuePlace, place);
        return next;
    }
}
