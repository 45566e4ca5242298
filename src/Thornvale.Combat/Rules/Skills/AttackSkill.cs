namespace Thornvale.Combat.Rules;

/// <summary>Deals damage.</summary>
sealed class AttackSkill(AttackSkillConfig config, SkillSetup setup) : SingleSkill(config, setup)
{
    const string ChangeId = "SKILL_ATTACK";

    readonly BaseSourceType _baseSource = config.BaseSource == BaseSourceType.UNDEFINED ? BaseSourceType.INVOKER_ATTACK : config.BaseSource;

    public override bool ValidTarget(CreatureBattleState target) => target.Alive;

    protected override ulong TargetScore(CreatureBattleState target) => FocusFireScore(target);

    protected override void Execute(SkillTarget selection, int order, BattleActionChanges changes)
    {
        selection.AttackSkill = true;
        var target = selection.CreatureBattleState;
        var baseDamage = SkillHelper.EvaluateValue(config.AddedDamage, config.BaseDamageMultiplier, _baseSource, Owner, target, true, Log);
        var (damage, power, critical) = Owner switch
        {
            CreatureBattleState creature => DamageOf(creature, target, baseDamage, selection.Weight),
            TeamCommander dragon => DamageOf(dragon, target, baseDamage, selection.Weight),
            _ => (baseDamage, HealthChangePower.NORMAL, false),
        };
        var cause = new HealthChangeCause(Owner.Id, HealthChangeType.SKILL_ATTACK) { ChangeId = ChangeId, Order = order, Power = power, Critical = critical };
        DamageSystem.DealDamage(target, damage, cause, changes);
        if (OwnerCreature != null && Parameters.IsTriggerAfterEveryAttackSkillFeatureActive)
            SkillHelper.TriggerAfterEverySkillAttack(OwnerCreature, target, changes, order);
    }

    /// <summary>True damage knows no colours, defence, modifiers or critical hits.</summary>
    (int Damage, HealthChangePower Power, bool Critical) DamageOf(CreatureBattleState attacker, CreatureBattleState target, int baseDamage, float weight)
    {
        var mod = SkillHelper.EvaluateSkillAttackBonus(attacker, target);
        if (config.TrueDamage)
            return (baseDamage, HealthChangePower.NORMAL, false);
        var restrained = attacker.RestrainAbilityCriticalHits || mod.RestrainCriticalHits;
        var critical = !restrained && CriticalHitSystem.IsCriticalHit(attacker, target, BattlefieldConfig, Random);
        var criticalFactor = critical ? 1 + CriticalHitSystem.CalculateCriticalDamageFactor(attacker, target, BattlefieldConfig) : 1;
        var (damage, power) = SkillHelper.CalculateDamage(
            attacker, target, baseDamage, criticalFactor, config.ArmorPiercing, weight, mod, BattlefieldConfig);
        return (damage, power, critical);
    }

    (int Damage, HealthChangePower Power, bool Critical) DamageOf(TeamCommander dragon, CreatureBattleState target, int baseDamage, float weight)
    {
        var critical = !Parameters.TutorialBattle && CriticalHitSystem.IsCriticalHit(dragon.CriticalRateFactor, Random);
        var color = Parameters.IncludeDragonColorInDamage && !Parameters.TutorialBattle ? dragon.DragonData.Color : TileColor.NEUTRAL;
        var criticalFactor = critical ? 1 + dragon.CriticalDamageFactor : 1;
        var (damage, power) = SkillHelper.CalculateDamage(color, target, baseDamage, criticalFactor, weight, BattlefieldConfig);
        return (damage, power, critical);
    }
}
