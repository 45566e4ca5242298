namespace Thornvale.Combat.Rules;

/// <summary>What one activation of a skill did to one creature.</summary>
public class SkillTarget(CreatureBattleState creature, BaseSkillConfig config)
{
    readonly List<int> _hits = [];

    public CreatureBattleState CreatureBattleState { get; } = creature;

    /// <summary>The strength of the effect: 1, and less for each further link of a chain.</summary>
    public float Weight { get; init; } = 1;

    /// <summary>At least one hit failed its chance.</summary>
    public bool Failed { get; set; }

    /// <summary>At least one hit succeeded.</summary>
    public bool Success { get; set; }

    /// <summary>The skill aimed at this creature.</summary>
    public bool Selected { get; init; }
    public bool AttackSkill { get; set; }
    public bool Chain { get; set; }
    public bool MainTarget { get; init; }

    /// <summary>The names of the effects that the screen plays.</summary>
    public string EffectCategory { get; set; } = config.EffectCategory;
    public string SkillEffect { get; set; } = config.SkillAnimationOverwrite;
    public string CommonEffectCategory { get; set; } = config.CommonEffectCategory;

    /// <summary>The numbers of the strikes that hit, ascending.</summary>
    public IReadOnlyList<int> Hits => _hits;

    public void AddHitOrder(int hitOrder)
    {
        var index = _hits.BinarySearch(hitOrder);
        if (index < 0)
            _hits.Insert(~index, hitOrder);
    }

    /// <summary>Takes over what another part of the same skill did to the same creature.</summary>
    public void Combine(SkillTarget other)
    {
        Failed |= other.Failed;
        Success |= other.Success;
        AttackSkill |= other.AttackSkill;
        Chain |= other.Chain;
        foreach (var hit in other._hits)
            AddHitOrder(hit);
        if (string.IsNullOrEmpty(EffectCategory))
            EffectCategory = other.EffectCategory;
        if (string.IsNullOrEmpty(SkillEffect))
            SkillEffect = other.SkillEffect;
        if (string.IsNullOrEmpty(CommonEffectCategory))
            CommonEffectCategory = other.CommonEffectCategory;
    }
}
