namespace Thornvale.Combat.Engine;

/// <summary>
/// A hero or enemy in battle. This part holds its identity and what lasts: health, mana, effects, its place in the turn order. The statistics
/// are in the other part; they are recomputed from scratch whenever something that bears on them changes.
/// </summary>
public sealed partial class CreatureBattleState : ManaSkillInvoker
{
    /// <summary>The queue place of a creature that is not among the next ones.</summary>
    public const int NOT_QUEUED = 1000;

    readonly Func<float>? _speedGainProvider;
    readonly Dictionary<string, int> _customCounters = [];
    readonly TriggerIndex _triggers = new();
    int _extraPriority;

    public CreatureBattleState(Creature creature, Func<float>? speedGainProvider, CreatureTeam side, int position)
    {
        Creature = creature;
        Side = side;
        Position = position;
        Health = creature.StartHealth;
        Alive = Health > 0;
        _speedGainProvider = speedGainProvider;
        _extraPriority = creature.Attack;
        ResetStats();
    }

    public CreatureBattleStateChangesLogger? Logger { get; set; }

    /// <summary>The source of the base values.</summary>
    public Creature Creature { get; }
    public override int Id => Creature.Id;
    public CreatureTeam Side { get; }
    public override BattleTeam Team => Side.TeamType;
    public CreatureFaction Faction { get; set; }

    /// <summary>The slot within the wave.</summary>
    public int Position { get; }

    /// <summary>How far the creature is on its way to its next turn.</summary>
    public double Speed { get; set; }
    public CreatureTurnStatus TurnStatus { get; set; }
    public int QueuePlace { get; set; } = NOT_QUEUED;

    public bool Alive { get; set; }

    /// <summary>A creature that cannot die fights on without health.</summary>
    public bool Overkill { get; set; }
    public int Health { get; set; }

    /// <summary>Health that grew in a recomputation, which has no action to report it in; the next one does.</summary>
    internal int UnreportedGrowth { get; set; }
    public int Shield { get; set; }
    public int MaxShield { get; set; }

    public List<TimedEffect> TimedEffects { get; } = [];
    public IReadOnlyList<IPassiveEffect> PassiveEffects => _triggers.Effects;

    /// <summary>Makes the passive effect that a leader gives to a creature of its side.</summary>
    public Func<CreatureBattleState, IPassiveEffect>? LeaderPassiveProvider { get; set; }

    /// <summary>Makes the passive effects with which the creature infects an opponent.</summary>
    public Func<CreatureBattleState, IReadOnlyList<IPassiveEffect>>? InfectPassiveProvider { get; set; }

    public float OptimalTileTargetChance => Creature.OptimalTileTargetChance;
    public float OptimalTileMatchChance => Creature.OptimalTileMatchChance;
    public float OptimalSkllTargetChance => Creature.OptimalSkllTargetChance;

    public override bool SkillReady => base.SkillReady && !Muted && Alive && Awake;

    /// <summary>The attack with which the creature began, the base of its modifiers.</summary>
    public int GetExtraPriority() => _extraPriority;

    public void SetExtraPriority(int value) => _extraPriority = value;

    public void SetHealth(int newHealth) => Health = Math.Max(0, newHealth);

    /// <summary>Gives the creature the health by which its maximum grew for the first time.</summary>
    internal void Grow(int bonus)
    {
        Health += bonus;
        UnreportedGrowth += bonus;
    }

    public void SetShield(int newShield) => Shield = Math.Max(0, newShield);

    public void AddPassiveEffect(IPassiveEffect effect) => _triggers.Add(effect);

    public void RemovePassiveEffects(Predicate<IPassiveEffect> match) => _triggers.Remove(match);

    internal void ResetPassiveCounters(bool wave, bool turn, bool round) => _triggers.ResetCounters(wave, turn, round);

    internal IEventTrigger[] GetEventTriggers(BattleEventKind kind) => _triggers.Of(kind);

    internal T[] GetPassiveTriggers<T>() where T : class => _triggers.Of<T>();

    public void SetCustomCounter(string name, int value) => _customCounters[name] = value;

    public bool TryGetCustomCounter(string name, out int value) => _customCounters.TryGetValue(name, out value);

    public void LogHealthChange(int delta, int sourceId, HealthChangeType healthChangeType) =>
        Logger?.LogHealthChange(Id, delta, sourceId, healthChangeType);

    public void LogManaChange(int delta, int sourceId, ManaChangeType manaChangeType) => Logger?.LogManaChange(Id, delta, sourceId, manaChangeType);

    public void LogManaChangeAdvanced(int delta, int sourceId, ManaChangeType manaChangeType) =>
        Logger?.LogManaChangeAdvanced(Id, delta, sourceId, manaChangeType);

    /// <summary>Tells the timed effects that the creature was hit.</summary>
    public void Attacked()
    {
        foreach (var effect in TimedEffects)
            effect.AttackedAction(this);
    }

    public override IReadOnlyList<SkillTarget> InvokeSkill(SkillAim aim, BattleActionChanges changes)
    {
        ManaSystem.ApplyManaFromCost(this, -MAX_MANA, changes);
        return Skill?.Activate(aim, changes) ?? [];
    }

    public override string ToString() => $"{Creature.CreatureConfigId} ({Id})";
}
