namespace Thornvale.Core.Model.Config;

/// <summary>What all skills have in common. The type selects the class; an unknown type is read as this one.</summary>
[JsonConverter(typeof(SkillConfigConverter))]
public class BaseSkillConfig
{
    public SkillType Type { get; set; }

    /// <summary>Names one level of a skill: each level is a record of its own.</summary>
    public string SkillId { get; set; } = "";
    public string IconId { get; set; } = "";
    public string EffectCategory { get; set; } = "";
    public string CommonEffectCategory { get; set; } = "";

    /// <summary>Replaces the caster's usual animation.</summary>
    public string SkillAnimationOverwrite { get; set; } = "";
    public float AdjacentWeight { get; set; }

    /// <summary>The duration, in turns, of the timed effects that the skill creates.</summary>
    public int TurnsLeft { get; set; }
    public SkillScope Scope { get; set; }
    public TargetRule? TargetRule { get; set; }
    public int RepeatCount { get; set; }
    public CreatureRarity Rarity { get; set; }

    /// <summary>Between 0 and 1; 0 or less means always.</summary>
    public float SuccessChance { get; set; }

    /// <summary>One roll decides for all targets instead of one for each.</summary>
    public bool GroupSuccessChance { get; set; }
    public string ActivationCondition { get; set; } = "";
    public string TargetCondition { get; set; } = "";
}

/// <summary>Picks the creature with the highest or lowest value of a property.</summary>
public class TargetRule
{
    public SkillTargetProperty SkillTargetProperty { get; set; }
    public RuleDirection Direction { get; set; }
}

public enum RuleDirection
{
    HIGHEST,
    LOWEST,
}
