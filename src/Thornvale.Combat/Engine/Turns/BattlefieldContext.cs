namespace Thornvale.Combat.Engine;

public enum BattleStage
{
    UNINITIALIZED,
    NOT_STARTED,
    RUNNING,
    REVIVE,
    FINISHED,
}

public enum ReviveStage
{
    NONE,
    PENDING,
    ACCEPTED,
    REJECTED,
}

public enum WaveStage
{
    NOT_STARTED,
    ACTIVE,
}

/// <summary>How far the battle has come: its stage, its wave, the turn under way and the offer of a revive.</summary>
public sealed class BattlefieldContext
{
    readonly TurnLimitRule _turnLimitRule;
    readonly int _defaultMoveCount;
    int _availableRevives;

    public BattlefieldContext(
        CreatureTeam heroesTeam, CreatureTeam enemyTeam, bool reviveAllowed, TurnLimitRule turnLimitRule, BattlefieldConfig battlefieldConfig)
    {
        HeroTeam = heroesTeam;
        EnemyTeam = enemyTeam;
        heroesTeam.CurrentWave = 0;
        enemyTeam.CurrentWave = 0;
        _turnLimitRule = turnLimitRule;
        _defaultMoveCount = battlefieldConfig.MovesCount;
        _availableRevives = reviveAllowed ? 1 : 0;
    }

    public BattleStage Stage { get; private set; }
    public ReviveStage ReviveStage { get; private set; }
    public WaveStage WaveStage { get; private set; }
    public BattleStatus BattleStatus { get; private set; }
    public CreatureTeam HeroTeam { get; }
    public CreatureTeam EnemyTeam { get; }

    /// <summary>None between turns.</summary>
    public TurnContext? CurrentTurn { get; private set; }

    /// <summary>How many turns have begun.</summary>
    public int TurnIndex { get; private set; }
    public int TurnLimit => _turnLimitRule.TurnLimit;

    public void Setup() => Stage = BattleStage.NOT_STARTED;

    public void StartBattle() => Stage = BattleStage.RUNNING;

    public void EndBattle(BattleStatus battleResult)
    {
        BattleStatus = battleResult;
        Stage = BattleStage.FINISHED;
    }

    public bool IsEndTurnReached() => _turnLimitRule.TurnsExpired(TurnIndex);

    /// <summary>Whoever loses and wins in the same step has lost.</summary>
    public bool IsBattleEnded(out BattleStatus battleStatus)
    {
        battleStatus = BattleStatus.UNDEFINED;
        if (IsEndTurnReached() || (IsHeroTeamDefeated() && !CanRevive()))
            battleStatus = BattleStatus.LOSS;
        else if (IsEnemyTeamDefeated())
            battleStatus = BattleStatus.WON;
        return battleStatus != BattleStatus.UNDEFINED;
    }

    public bool IsHeroTeamDefeated() => !HeroTeam.HasAliveCreature();

    public bool IsEnemyTeamDefeated() => IsWaveDefeated() && EnemyTeam.CurrentWave >= EnemyTeam.Waves.Count - 1;

    public CreatureTeam GetTeam(BattleTeam team) => team == BattleTeam.ENEMIES ? EnemyTeam : HeroTeam;

    public (CreatureTeam Team, CreatureTeam Other) GetTeams(BattleTeam team) =>
        team == BattleTeam.ENEMIES ? (EnemyTeam, HeroTeam) : (HeroTeam, EnemyTeam);

    public bool CanRevive() => _availableRevives > 0;

    public bool ShouldStartRevive() => IsHeroTeamDefeated() && CanRevive();

    public void StartRevive()
    {
        Stage = BattleStage.REVIVE;
        ReviveStage = ReviveStage.PENDING;
    }

    public void SaveReviveDecision(bool shouldRevive) => ReviveStage = shouldRevive ? ReviveStage.ACCEPTED : ReviveStage.REJECTED;

    /// <summary>A refused revive is used up too.</summary>
    public void ConsumeRevive()
    {
        Stage = BattleStage.RUNNING;
        ReviveStage = ReviveStage.NONE;
        _availableRevives--;
    }

    public void StartWave() => WaveStage = WaveStage.ACTIVE;

    public bool IsWaveDefeated() => !EnemyTeam.HasAliveCreature();

    public void ChangeWave()
    {
        EnemyTeam.CurrentWave++;
        WaveStage = WaveStage.NOT_STARTED;
    }

    public TurnContext CreateCreatureTurn(CreatureBattleState creature)
    {
        TurnIndex++;
        var (allies, opponents) = GetTeams(creature.Team);
        return CurrentTurn = new TurnContext(creature, allies, opponents, _defaultMoveCount);
    }

    public void EndTurn() => CurrentTurn = null;

    /// <summary>Heroes first; the turn order breaks ties by this order.</summary>
    public List<CreatureBattleState> GetAliveCreatures()
    {
        var alive = new List<CreatureBattleState>(HeroTeam.AllCreatures().Length + EnemyTeam.AllCreatures().Length);
        HeroTeam.AddAliveCreatures(alive);
        EnemyTeam.AddAliveCreatures(alive);
        return alive;
    }

    public IEnumerable<CreatureBattleState> GetAllCreatures() => HeroTeam.AllCreatures().Concat(EnemyTeam.AllCreatures());
}
