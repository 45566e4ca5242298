namespace Thornvale.Combat.Rules;

/// <summary>Restores health.</summary>
sealed class HealSkill(HealSkillConfig config, SkillSetup setup) : SingleSkill(config, setup)
{
    readonly BaseSourceType _baseSource = config.BaseSource == BaseSourceType.UNDEFINED ? BaseSourceType.TARGET_MAX_HEALTH : config.BaseSource;

    public override bool ValidTarget(CreatureBattleState target) => target.Alive && !target.HasFullHealth();

    protected override ulong TargetScore(CreatureBattleState target) => Score(target, SkillTargetProperty.HEALTH, RuleDirection.LOWEST);

    protected override void Execute(SkillTarget selection, int order, BattleActionChanges changes)
    {
        var target = selection.CreatureBattleState;
        var received = SkillHelper.EvaluateSkillMod(OwnerCreature, target).HealMultiplier + 1;
        var dealt = (OwnerCreature?.HealDealModifier ?? 0) + 1;
        var value = SkillHelper.EvaluateValue(config.HealValue, config.HealFactor, _baseSource, Owner, target, false, Log);
        var healing = Rounding.ToInt(received * (dealt * (selection.Weight * value)));
        HealSystem.ApplyHeal(target, healing, new HealthChangeCause(Owner.Id, HealthChangeType.HEAL) { Order = order }, changes);
        if (healing > 0)
            SetAutoCommonEffect(selection, AutoCommonEffectsHelper.HEAL);
    }
}

/// <summary>Gives mana, or drains it.</summary>
sealed class ManaSkill(ManaSkillConfig config, SkillSetup setup) : SingleSkill(config, setup)
{
    public override bool ValidTarget(CreatureBattleState target) => target.Alive && (config.ManaFactor > 0 ? !target.HasFullMana() : target.Mana > 0);

    protected override ulong TargetScore(CreatureBattleState target) =>
        config.ManaFactor > 0 ? Score(target, SkillTargetProperty.MANA, RuleDirection.HIGHEST) : FocusFireScore(target);

    protected override void Execute(SkillTarget selection, int order, BattleActionChanges changes)
    {
        var multiplier = SkillHelper.EvaluateSkillMod(OwnerCreature, selection.CreatureBattleState).ManaMultiplier + 1;
        var mana = Rounding.ToInt(selection.Weight * (multiplier * config.ManaFactor * ManaSkillInvoker.MAX_MANA));
        ManaSystem.ApplyManaFromSkill(selection.CreatureBattleState, mana, Owner.Id, changes, order);
        if (mana > 0)
            SetAutoCommonEffect(selection, AutoCommonEffectsHelper.MANA);
    }
}

/// <summary>Brings the target's share of health to the invoker's own: up for allies, down for opponents.</summary>
sealed class LifeFillSkill(LifeFillSkillConfig config, SkillSetup setup) : SingleSkill(config, setup)
{
    public override bool ValidTarget(CreatureBattleState target)
    {
        if (OwnerCreature == null || target == OwnerCreature || !target.Alive || target.LifeBalanceResistance)
            return false;
        return IsOpponent(target)
            ? OwnerCreature.GetRemainingHealth() < target.GetRemainingHealth()
            : OwnerCreature.GetRemainingHealth() > target.GetRemainingHealth();
    }

    protected override ulong TargetScore(CreatureBattleState target) =>
        IsOpponent(target) ? FocusFireScore(target) : Score(target, SkillTargetProperty.HEALTH, RuleDirection.LOWEST);

    protected override void Execute(SkillTarget selection, int order, BattleActionChanges changes)
    {
        if (OwnerCreature == null)
            return;
        var target = selection.CreatureBattleState;
        var health = Rounding.ToInt(OwnerCreature.GetRemainingHealth() * target.MaxHealth);
        LifeBalanceSystem.ApplyChangeHealth(target, health - target.Health, Owner.Id, changes);
    }
}

/// <summary>Brings a dead creature back.</summary>
sealed class ResurrectSkill(ResurrectSkillConfig config, SkillSetup setup) : SingleSkill(config, setup)
{
    public override bool ValidTarget(CreatureBattleState target) => target is { Alive: false, BlockResurrection: false };

    protected override ulong TargetScore(CreatureBattleState target) => Score(target, SkillTargetProperty.POSITION, RuleDirection.LOWEST);

    protected override void Execute(SkillTarget selection, int order, BattleActionChanges changes)
    {
        var target = selection.CreatureBattleState;
        var healing = Math.Min(config.HealthRestored + Rounding.ToInt(config.HealthRestoredFactor * target.MaxHealth), target.MaxHealth);
        if (OwnerCreature != null)
            healing += Rounding.ToInt(OwnerCreature.ResurrectHealDealModifier * healing);
        HealSystem.Resurrect(target, healing, Owner.Id, changes);
        SetAutoCommonEffect(selection, AutoCommonEffectsHelper.RESURRECT);
    }
}
