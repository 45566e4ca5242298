namespace Thornvale.Combat.Engine;

/// <summary>Keeps the fight data of everybody in the battle. Creatures report each change of their health and mana here.</summary>
public sealed class CreatureBattleStateChangesLogger(IBattleLog log)
{
    /// <summary>The source of changes by developer tools, which do not count.</summary>
    public const int DEBUG_PANEL_SOURCE_ID = -9000;

    int _waveIndex;

    /// <summary>By creature id, in the order in which they joined.</summary>
    public Dictionary<int, BattleCreatureFightData> Creatures { get; } = [];

    public void Setup(CreatureTeam heroesTeam, CreatureTeam enemyTeam)
    {
        _waveIndex = 0;
        AddCreatures(heroesTeam);
        Add(new BattleCreatureFightData { Id = TeamCommander.PLAYER_COMMANDER_ID, Type = BattleInvokerType.DRAGON });
        Add(new BattleCreatureFightData { Id = Booster.BOOSTER_ID, Type = BattleInvokerType.BOOSTER });
        AddCreatures(enemyTeam);
        if (enemyTeam.Dragon != null)
            Add(new BattleCreatureFightData { Id = TeamCommander.ENEMY_COMMANDER_ID, Team = BattleTeam.ENEMIES, Type = BattleInvokerType.DRAGON });
    }

    /// <summary>Also those who joined later.</summary>
    public void AddCreatures(CreatureTeam team)
    {
        foreach (var creature in team.Waves.SelectMany(wave => wave).OfType<CreatureBattleState>())
        {
            creature.Logger = this;
            Add(new BattleCreatureFightData
            {
                Id = creature.Id,
                Team = team.TeamType,
                Type = BattleInvokerType.CREATURE,
                Color = creature.Creature.Color,
                Size = creature.Creature.Size,
                Faction = creature.Faction,
                CreatureConfigId = creature.Creature.CreatureConfigId,
            });
        }
    }

    void Add(BattleCreatureFightData data) => Creatures.TryAdd(data.Id, data);

    public BattleCreatureFightData GetBattleCreatureFightData(int id)
    {
        if (Creatures.TryGetValue(id, out var data))
            return data;
        log.Error($"Missing {nameof(BattleCreatureFightData)} for id: {id}", "it gets an empty one");
        return Creatures[id] = new BattleCreatureFightData();
    }

    public CreatureFightStats GetCreatureStats(int id) => GetCreatureStats(id, _waveIndex);

    public CreatureFightStats GetCreatureStats(int id, int waveIndex)
    {
        var waves = GetBattleCreatureFightData(id).WaveFightStats;
        foreach (var (index, known) in waves)
        {
            if (index == waveIndex)
                return known;
        }
        var stats = new CreatureFightStats();
        waves.Add((waveIndex, stats));
        return stats;
    }

    /// <summary>Notes who lives at the end of the wave.</summary>
    public void FinishWave(CreatureTeam heroesTeam, CreatureTeam enemyTeam)
    {
        if (_waveIndex >= enemyTeam.Waves.Count)
            return;
        foreach (var hero in heroesTeam.AllCreatures())
            GetCreatureStats(hero.Id).Dead = !hero.Alive;
        GetCreatureStats(TeamCommander.PLAYER_COMMANDER_ID);
        GetCreatureStats(Booster.BOOSTER_ID);
        foreach (var enemy in enemyTeam.Waves[_waveIndex].OfType<CreatureBattleState>())
            GetCreatureStats(enemy.Id).Dead = !enemy.Alive;
        if (enemyTeam.Dragon != null)
            GetCreatureStats(TeamCommander.ENEMY_COMMANDER_ID);
        _waveIndex++;
    }

    /// <summary>Counts healing, and damage between opponents.</summary>
    public void LogHealthChange(int creatureId, int delta, int sourceId, HealthChangeType healthChangeType)
    {
        if (healthChangeType is HealthChangeType.UNDEFINED or HealthChangeType.DEBUG || sourceId == DEBUG_PANEL_SOURCE_ID || delta == 0)
            return;
        var cause = healthChangeType.ToBattleStatsHealthChangeType();
        if (delta > 0)
        {
            GetCreatureStats(creatureId).HealingTaken.Add((uint)delta, cause);
            GetCreatureStats(sourceId).Healing.Add((uint)delta, cause);
        }
        else if (AreInOppositeTeams(creatureId, sourceId))
        {
            var damage = (uint)-(long)delta;
            GetCreatureStats(creatureId).DamageTaken.Add(damage, cause);
            GetCreatureStats(sourceId).Damage.Add(damage, cause);
        }
    }

    static bool AreInOppositeTeams(int target, int source) => target > 0 != source > 0;

    public void LogManaChange(int creatureId, int delta, int sourceId, ManaChangeType manaChangeType)
    {
        if (!Counts(sourceId, manaChangeType))
            return;
        var stats = GetCreatureStats(creatureId);
        if (delta < 1)
            return;
        stats.Mana.Add((uint)delta, manaChangeType switch
        {
            ManaChangeType.COLLECT_TILE => BattleStatsHealthChangeType.BLOCK,
            ManaChangeType.SKILL => BattleStatsHealthChangeType.SKILL,
            ManaChangeType.TIMED_EFFECT => BattleStatsHealthChangeType.STATUS,
            _ => BattleStatsHealthChangeType.UNDEFINED,
        });
    }

    /// <summary>Keeps the sources of a hero's mana apart.</summary>
    public void LogManaChangeAdvanced(int creatureId, int delta, int sourceId, ManaChangeType manaChangeType)
    {
        if (delta <= 0 || !Counts(sourceId, manaChangeType))
            return;
        var data = GetBattleCreatureFightData(creatureId);
        if (data is not { Team: BattleTeam.HEROES, Type: BattleInvokerType.CREATURE })
            return;
        var sourceType = sourceId == Booster.BOOSTER_ID ? ManaChangeType.BOOSTER : manaChangeType;
        var entry = data.ManaAddedBySourceTypes.Find(known => known.SourceType == sourceType && known.SourceId == sourceId);
        if (entry == null)
            data.ManaAddedBySourceTypes.Add(entry = new ManaAddedBy { SourceType = sourceType, SourceId = sourceId });
        entry.Amount += delta;
    }

    static bool Counts(int sourceId, ManaChangeType manaChangeType) =>
        manaChangeType is not (ManaChangeType.UNDEFINED or ManaChangeType.DEBUG) && sourceId != DEBUG_PANEL_SOURCE_ID;

    public void LogKill(int creatureId) => GetBattleCreatureFightData(creatureId).Killed = true;

    public void LogActiveSkillUsed(int creatureId) => GetBattleCreatureFightData(creatureId).SkillUsed++;

    public void LogTileMatched(int creatureId, int[] colorTiles)
    {
        var data = GetBattleCreatureFightData(creatureId);
        var before = data.MatchedTiles;
        data.MatchedTiles = new MatchedTiles(
            before.Red + colorTiles[(int)TileColor.RED],
            before.Green + colorTiles[(int)TileColor.GREEN],
            before.Blue + colorTiles[(int)TileColor.BLUE],
            before.Yellow + colorTiles[(int)TileColor.YELLOW],
            before.Purple + colorTiles[(int)TileColor.PURPLE]);
    }

    /// <summary>The invoker is 0 when no creature used the skill.</summary>
    public void LogAddedStatus(int invokerCreatureId, int targetCreatureId)
    {
        if (invokerCreatureId != 0)
            GetBattleCreatureFightData(invokerCreatureId).AddedTimedEffectsBy++;
        GetBattleCreatureFightData(targetCreatureId).AddedTimedEffectsTo++;
    }

    public void LogRemovedStatus(int invokerCreatureId, int targetCreatureId)
    {
        if (invokerCreatureId != 0)
            GetBattleCreatureFightData(invokerCreatureId).RemovedTimedEffectsBy++;
        GetBattleCreatureFightData(targetCreatureId).RemovedTimedEffectsTo++;
    }
}
