namespace Thornvale.Combat.Rules;

/// <summary>Prefers the targets that fall soonest under the attacker's hits.</summary>
public static class FocusFire
{
    const string DefenseBreak = "decrease_defense";

    public static uint CalculateScore(CreatureBattleState? attacker, CreatureBattleState target, BattlefieldConfig config)
    {
        var reduction = DamageSystem.GetArmorDamageReduction(0, target.Defense, config);
        var effectiveHealth = Rounding.ToIntSaturating(target.Health / reduction);
        var weakened = target.TimedEffects.Exists(effect => effect.Config.TimedEffectId == DefenseBreak);
        var affinity = AffinityFactor(attacker, target, config);
        var priority = weakened ? 50 / affinity : 1;
        return (uint)(int.MaxValue - (long)Rounding.ToIntSaturating(effectiveHealth * affinity * 0.1f / priority));
    }

    static float AffinityFactor(CreatureBattleState? attacker, CreatureBattleState target, BattlefieldConfig config) =>
        attacker?.CreatureColor.AffinityTo(target.CreatureColor) switch
        {
            > 0 => config.TargetStrongerAffinityScoreModifier,
            < 0 => config.TargetWeakerAffinityScoreModifier,
            _ => 1,
        };
}
