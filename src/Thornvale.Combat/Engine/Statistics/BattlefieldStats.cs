namespace Thornvale.Combat.Engine;

/// <summary>The statistics of a battle: the server checks its result by them, and the summary shows them.</summary>
public sealed class BattlefieldStats
{
    const double AutoplayShare = 0.5;

    readonly List<float> _totalHealthHistoryHeroes = [];
    readonly Dictionary<int, float> _blockPointsHeroes = [];
    int _playerTurns;
    int _playerTurnsAutoplay;
    int _enemiesTurns;

    public BattlefieldStats(CreatureTeam heroesTeam, CreatureTeam enemyTeam, IBattleLog log)
    {
        if (enemyTeam.AllCreatures().Any(enemy => enemy.Creature is { Size: CreatureSize.TITAN, StartHealth: 0 }))
            TitanOverkillStatus = TitanOverkillStatusType.FROM_START;
        CreaturesStats = new CreatureBattleStateChangesLogger(log);
        CreaturesStats.Setup(heroesTeam, enemyTeam);
    }

    public CreatureBattleStateChangesLogger CreaturesStats { get; }

    /// <summary>The turns of both sides.</summary>
    public int TurnsCount { get; private set; }
    public TitanOverkillStatusType TitanOverkillStatus { get; private set; }

    /// <summary>How often each booster was used.</summary>
    public Dictionary<string, int> UsedBoosters { get; } = [];
    public int HeroSkillsManualActivated { get; private set; }
    public int RevivesCount { get; private set; }

    /// <summary>How many combo tiles of each power came up, such as "Power_2".</summary>
    public Dictionary<string, int> PowerGems { get; } = [];

    /// <summary>Set by the screen: the battle runs faster, and how often the player picked a target.</summary>
    public bool SpeedUp { get; set; }
    public int TargetSelectorUsesCount { get; set; }

    /// <summary>The heroes played at least half of their turns by themselves.</summary>
    public bool Autoplay => _playerTurns > 0 && (double)_playerTurnsAutoplay / _playerTurns >= AutoplayShare;

    public void OnTurnSetup(BattlefieldContext battlefieldContext, bool autoplay) => OnCreatureTurnStarted(
        battlefieldContext.CurrentTurn?.Creature.Team == BattleTeam.HEROES, autoplay, battlefieldContext.HeroTeam.AllCreatures());

    public void OnCreatureTurnStarted(bool heroTurn, bool autoplay, IReadOnlyList<CreatureBattleState> allHeroes)
    {
        TurnsCount++;
        if (heroTurn)
        {
            _playerTurns++;
            if (autoplay)
                _playerTurnsAutoplay++;
        }
        else
        {
            _enemiesTurns++;
        }
        long health = 0;
        long maximum = 0;
        foreach (var hero in allHeroes)
        {
            health += hero.Health;
            maximum += hero.MaxHealth;
        }
        _totalHealthHistoryHeroes.Add(maximum == 0 ? 0 : (float)Math.Round((double)health / maximum, 2));
    }

    public void OnTileMatches(CreatureBattleState creature, int[] colorTiles) => CreaturesStats.LogTileMatched(creature.Id, colorTiles);

    /// <summary>Heroes earn points for each strike of their board attacks.</summary>
    public void OnProcessBlockAttack(CreatureBattleState attacker, int tilesCount, HealthChangePower attackPower, int comboLevel)
    {
        if (attacker.Team != BattleTeam.HEROES)
            return;
        var factor = attackPower switch
        {
            HealthChangePower.VERY_STRONG => 1.6f,
            HealthChangePower.STRONG => 1.3f,
            HealthChangePower.WEAK => 0.7f,
            HealthChangePower.VERY_WEAK => 0.4f,
            _ => 1,
        };
        var points = (comboLevel * 0.05f + 1) * (tilesCount * factor);
        _blockPointsHeroes[TurnsCount] = _blockPointsHeroes.GetValueOrDefault(TurnsCount) + points;
    }

    public void OnSpawnNewTiles(IReadOnlyList<int> newTilesPower)
    {
        foreach (var power in newTilesPower)
            Count(PowerGems, $"Power_{power}");
    }

    public void OnActiveSkillUsed(SkillInvoker? invoker)
    {
        if (invoker is Booster booster)
            Count(UsedBoosters, booster.BoosterId);
        else if (invoker is { Team: BattleTeam.HEROES })
            CreaturesStats.LogActiveSkillUsed(invoker.Id);
    }

    static void Count(Dictionary<string, int> counts, string key) => counts[key] = counts.GetValueOrDefault(key) + 1;

    public void OnManualSkillActivation(SkillInvoker invoker)
    {
        if (invoker is CreatureBattleState)
            HeroSkillsManualActivated++;
    }

    /// <summary>Counts the timed effects that a skill put on creatures and took from them.</summary>
    public void ProcessSkillActionChanges(BattleActionChanges changes, CreatureBattleState? creatureInvoker)
    {
        foreach (var change in changes.TimedEffectChanges)
        {
            if (change.ChangeType is TimedEffectChangeType.NEW or TimedEffectChangeType.NEW_REPLACE)
                CreaturesStats.LogAddedStatus(creatureInvoker?.Id ?? 0, change.Creature.Id);
            else if (change.ChangeType is TimedEffectChangeType.STRIPED or TimedEffectChangeType.CLEANSE)
                CreaturesStats.LogRemovedStatus(creatureInvoker?.Id ?? 0, change.Creature.Id);
        }
    }

    public void OnCreatureKills(int id) => CreaturesStats.LogKill(id);

    public void UpdateTitanOverkillStatus(BattleActionChanges changes)
    {
        if (TitanOverkillStatus == TitanOverkillStatusType.NO &&
            changes.StatusChanges.Exists(change => change is { Overkilled: true, Creature.Creature.Size: CreatureSize.TITAN }))
        {
            TitanOverkillStatus = TitanOverkillStatusType.AFTER;
        }
    }

    public void OnHeroTeamRevived() => RevivesCount++;

    /// <summary>Called when a wave is over, the last one included.</summary>
    public void OnWaveEnd(CreatureTeam heroesTeam, CreatureTeam enemyTeam) => CreaturesStats.FinishWave(heroesTeam, enemyTeam);

    public double GetAverageHeroesHealth() => Average(_totalHealthHistoryHeroes);

    public double GetAverageBlockPoints() => Average(_blockPointsHeroes.Values);

    static double Average(IReadOnlyCollection<float> values) => values.Count == 0 ? 0 : Math.Round(values.Average(value => (double)value), 2);

    public BattleScoreEU GetBattleScore() => new()
    {
        movesHeroes = _playerTurns,
        movesEnemies = _enemiesTurns,
        avgHPheroes = GetAverageHeroesHealth(),
        avgBlockPoints = GetAverageBlockPoints(),
    };

    /// <summary>Whether a guild's titan fights on without health, and since when.</summary>
    public enum TitanOverkillStatusType
    {
        NO,
        FROM_START,
        AFTER,
    }
}
