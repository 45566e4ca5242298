namespace Thornvale.Combat.Engine;

/// <summary>Everything that one action changed, each kind in the order in which it happened.</summary>
public sealed class BattleActionChanges
{
    public List<HealthChange> HealthChanges { get; } = [];
    public List<ShieldChange> ShieldChanges { get; } = [];
    public List<ManaChange> ManaChanges { get; } = [];
    public List<StatusChange> StatusChanges { get; } = [];
    public List<TimedEffectChange> TimedEffectChanges { get; } = [];
    public List<DragonManaChange> DragonManaChanges { get; } = [];
    public List<BoosterStatsChange> BoosterStatsChanges { get; } = [];

    internal void AddHealthChange(
        CreatureBattleState creature,
        int rawChange,
        int change,
        HealthChangeCause cause,
        bool sharedDamage = false,
        bool isTargetIndestructible = false) => HealthChanges.Add(new HealthChange
        {
            Creature = creature,
            SourceId = cause.SourceId,
            RawChangeValue = rawChange,
            ChangeValue = change,
            ChangeType = cause.ChangeType,
            Power = cause.Power,
            Critical = cause.Critical,
            ChangeId = cause.ChangeId,
            SharedDamage = sharedDamage,
            IsTargetIndestructible = isTargetIndestructible,
            Order = cause.Order,
        });
}

/// <summary>A change of one creature.</summary>
public abstract class CreatureChange
{
    public required CreatureBattleState Creature { get; init; }

    /// <summary>The strike or hit within the action that caused the change.</summary>
    public int Order { get; init; }

    /// <summary>Set by the screen once it has shown the change.</summary>
    public bool Consumed { get; set; }
}

public sealed class HealthChange : CreatureChange
{
    public int SourceId { get; init; }

    /// <summary>The change asked for, before shields and limits; negative for damage.</summary>
    public int RawChangeValue { get; init; }

    /// <summary>The change made.</summary>
    public int ChangeValue { get; init; }
    public HealthChangeType ChangeType { get; init; }
    public HealthChangePower Power { get; init; }
    public bool Critical { get; init; }

    /// <summary>What exactly caused it, such as the id of a timed effect.</summary>
    public string ChangeId { get; init; } = "";

    /// <summary>The creature took the damage in place of another.</summary>
    public bool SharedDamage { get; init; }
    public bool IsTargetIndestructible { get; init; }
}

public sealed class ShieldChange : CreatureChange
{
    public int SourceId { get; init; }
    public int ChangeValue { get; init; }
    public HealthChangeType ChangeType { get; init; }
}

public sealed class ManaChange : CreatureChange
{
    public int SourceId { get; init; }
    public int ChangeValue { get; init; }
    public ManaChangeType ChangeType { get; init; }
    public bool SkillReady { get; init; }
}

public sealed class StatusChange : CreatureChange
{
    public bool Died { get; init; }
    public bool Resurrected { get; init; }
    public bool Overkilled { get; init; }
    public bool LifeConsumed { get; init; }

    /// <summary>Present when the skill became ready or stopped being so.</summary>
    public bool? SkillReady { get; init; }
}

public sealed class TimedEffectChange : CreatureChange
{
    public required TimedEffect TimedEffect { get; init; }
    public int TurnsLeft { get; init; }
    public TimedEffectChangeType ChangeType { get; init; }

    /// <summary>The older effect whose place this one took.</summary>
    public TimedEffect? Replaced { get; init; }
}

public sealed class DragonManaChange
{
    public required TeamCommander Dragon { get; init; }
    public int SourceId { get; init; }
    public int ChangeValue { get; init; }
    public ManaChangeType ChangeType { get; init; }

    /// <summary>The dragon's mana after the change.</summary>
    public int Value { get; init; }
}

public sealed class BoosterStatsChange
{
    public required Booster Booster { get; init; }

    /// <summary>The charges after the change.</summary>
    public int Charges { get; init; }
    public int ChargesChange { get; init; }
}
