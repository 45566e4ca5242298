/*
 * Adds to BaseSkillConfig the fields that single skill types need. SkillConfigConverter creates
 * one of these classes by the record's Type, so a class and its arm in the converter have to
 * change together. Other records are referred to by id, not nested.
 */
namespace Thornvale.Core.Model.Config;

public class AttackSkillConfig : BaseSkillConfig
{
    public float BaseDamageMultiplier { get; set; }
    public int AddedDamage { get; set; }
    public BaseSourceType BaseSource { get; set; }
    public float ArmorPiercing { get; set; }
    public bool TrueDamage { get; set; }
}

/// <summary>
/// The elements are skills with records of their own, so each id has to be looked up with
/// SkillsConfig.GetSkillConfig, whose result can be null.
/// </summary>
public class CompositeSkillConfig : BaseSkillConfig
{
    /// <summary>The ids of the skills that this one consists of.</summary>
    public string[] ElementIds { get; set; } = [];
    public bool TargetRequireAll { get; set; }
}

public class HealSkillConfig : BaseSkillConfig
{
    public float HealFactor { get; set; }
    public int HealValue { get; set; }
    public BaseSourceType BaseSource { get; set; }
}

public class RemoveEffectSkillConfig : BaseSkillConfig
{
    public bool Beneficial { get; set; }
    public bool Disadvantageous { get; set; }
    public int RemoveLimit { get; set; }
    public bool TrueChance { get; set; }
}

public class ManaSkillConfig : BaseSkillConfig
{
    public float ManaFactor { get; set; }
}

public class TimedEffectSkillConfig : BaseSkillConfig
{
    public string TimeEffectId { get; set; } = "";
    public bool TrueChance { get; set; }
}

public class ResurrectSkillConfig : BaseSkillConfig
{
    public int HealthRestored { get; set; }
    public float HealthRestoredFactor { get; set; }
}

/// <summary>
/// Repeats the two flags and the limit of RemoveEffectSkillConfig without sharing a base with it,
/// so a change to one does not reach the other.
/// </summary>
public class ChangeTimedEffectSkillConfig : BaseSkillConfig
{
    public string TimeEffectId { get; set; } = "";
    public bool Beneficial { get; set; }
    public bool Disadvantageous { get; set; }
    public int RemoveLimit { get; set; }
}

/// <summary>
/// Adds no fields; the class alone sets it apart from other skills.
/// </summary>
public class LifeFillSkillConfig : BaseSkillConfig;

public class LifeBalanceSkillConfig : BaseSkillConfig;

public class ChangeCounterSkillConfig : BaseSkillConfig
{
    public string CounterId { get; set; } = "";
    public int CounterValue { get; set; }
}

/// <summary>
/// Has the same fields as ChangeCounterSkillConfig, so only the class and the Type tell the two
/// apart.
/// </summary>
public class SetCounterSkillConfig : BaseSkillConfig
{
    public string CounterId { get; set; } = "";
    public int CounterValue { get; set; }
}
