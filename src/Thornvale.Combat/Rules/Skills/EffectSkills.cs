namespace Thornvale.Combat.Rules;

/// <summary>Puts a timed effect on the target.</summary>
sealed class TimedEffectSkill(TimedEffectSkillConfig config, SkillSetup setup, TimedEffectsFactory timedEffectFactory) : SingleSkill(config, setup)
{
    public override bool ValidTarget(CreatureBattleState target) => target.Alive && (Owner is not Booster || IsWorthACharge(target));

    /// <summary>Whoever is immune, or has the effect for as long already, would gain nothing: even one that ends a turn sooner has to be of use.</summary>
    bool IsWorthACharge(CreatureBattleState target) =>
        timedEffectFactory.Create(Owner, config.TimeEffectId, config.TurnsLeft - 1) is { } effect &&
        TimedEffectSystem.AddTimedEffect(Owner, target, effect, config.TrueChance, BattlefieldConfig, new SkillAttackMod(), 0) is not (NotApplied or Ignored);

    protected override ulong TargetScore(CreatureBattleState target) =>
        IsOpponent(target) ? FocusFireScore(target) : Score(target, SkillTargetProperty.BUFF, RuleDirection.LOWEST);

    protected override void Execute(SkillTarget selection, int order, BattleActionChanges changes)
    {
        var target = selection.CreatureBattleState;
        var mod = SkillHelper.EvaluateSkillAttackBonus(OwnerCreature, target);
        var roll = Random.NextFloat();
        if (timedEffectFactory.Create(Owner, config.TimeEffectId, config.TurnsLeft) is not { } effect)
            return;
        var outcome = TimedEffectSystem.AddTimedEffect(Owner, target, effect, config.TrueChance, BattlefieldConfig, mod, roll);
        TimedEffectSystem.Apply(outcome, changes, order);
    }
}

/// <summary>Works on the effects that a target has: all buffs, all debuffs or both, of which a limit may leave some at random.</summary>
abstract class ExistingEffectsSkill(BaseSkillConfig config, SkillSetup setup, bool beneficial, bool disadvantageous, int limit) : SingleSkill(config, setup)
{
    public override bool ValidTarget(CreatureBattleState target) =>
        target.Alive && target.TimedEffects.Exists(effect => effect.Beneficial ? beneficial : disadvantageous);

    protected override ulong TargetScore(CreatureBattleState target)
    {
        if (IsOpponent(target))
            return FocusFireScore(target);
        ulong score = 0;
        if (disadvantageous)
            score += Score(target, SkillTargetProperty.DEBUFF, RuleDirection.HIGHEST);
        if (beneficial)
            score += Score(target, SkillTargetProperty.BUFF, RuleDirection.HIGHEST);
        return score;
    }

    /// <summary>Buffs before debuffs, each in the order in which they came.</summary>
    protected virtual List<TimedEffect> Select(CreatureBattleState target) =>
    [
        .. target.TimedEffects.Where(effect => beneficial && effect.Beneficial),
        .. target.TimedEffects.Where(effect => disadvantageous && !effect.Beneficial),
    ];

    protected List<TimedEffect> SelectWithinLimit(CreatureBattleState target)
    {
        var effects = Select(target);
        if (limit <= 0 || limit >= effects.Count)
            return effects;
        for (var i = 0; i < limit; i++)
        {
            var other = i + Random.Next(effects.Count - i);
            (effects[i], effects[other]) = (effects[other], effects[i]);
        }
        return effects[..limit];
    }
}

/// <summary>Lengthens or shortens effects.</summary>
sealed class ChangeTimedEffectSkill(ChangeTimedEffectSkillConfig config, SkillSetup setup)
    : ExistingEffectsSkill(config, setup, config.Beneficial, config.Disadvantageous, config.RemoveLimit)
{
    /// <summary>The skill is about one effect, not about all buffs or debuffs.</summary>
    readonly bool _changeConcreteEffect = !string.IsNullOrWhiteSpace(config.TimeEffectId);

    public override bool ValidTarget(CreatureBattleState target) =>
        _changeConcreteEffect ? target.Alive && target.TimedEffects.Exists(IsConcrete) : base.ValidTarget(target);

    protected override ulong TargetScore(CreatureBattleState target) => _changeConcreteEffect && !IsOpponent(target)
        ? TargetScoreHandler.CalculateScore(target, config.TimeEffectId, RuleDirection.HIGHEST)
        : base.TargetScore(target);

    protected override List<TimedEffect> Select(CreatureBattleState target) =>
        _changeConcreteEffect ? target.TimedEffects.FindAll(IsConcrete) : base.Select(target);

    bool IsConcrete(TimedEffect effect) => effect.Config.TimedEffectId == config.TimeEffectId;

    protected override void Execute(SkillTarget selection, int order, BattleActionChanges changes)
    {
        var target = selection.CreatureBattleState;
        TimedEffectSystem.ChangeTurnLeft(target, SelectWithinLimit(target), config.TurnsLeft, changes, TimedEffectChangeType.UPDATE);
    }
}

/// <summary>Cleanses an ally's effects or strips an opponent's, who may resist the loss of a buff.</summary>
sealed class RemoveEffectsSkill(RemoveEffectSkillConfig config, SkillSetup setup)
    : ExistingEffectsSkill(config, setup, config.Beneficial, config.Disadvantageous, config.RemoveLimit)
{
    protected override void Execute(SkillTarget selection, int order, BattleActionChanges changes)
    {
        var target = selection.CreatureBattleState;
        var isAlly = target.Team == OwnerTeam;
        var effects = SelectWithinLimit(target);
        if (config.Beneficial && !config.TrueChance && !isAlly)
        {
            var accuracy = SkillHelper.EvaluateSkillAttackBonus(OwnerCreature, target).AccuracyModificator;
            effects.RemoveAll(effect =>
                effect.Beneficial && !TimedEffectSystem.CanStripEffect(Owner, target, Random.NextFloat(), BattlefieldConfig, accuracy));
        }
        TimedEffectSystem.RemoveEffects(target, effects, changes, isAlly ? TimedEffectChangeType.CLEANSE : TimedEffectChangeType.STRIPED, order);
        TimedEffectSystem.RefreshEffects(target, changes, order);
        SetAutoCommonEffect(selection, isAlly ? AutoCommonEffectsHelper.REMOVE_EFFECTS_ALLY : AutoCommonEffectsHelper.REMOVE_EFFECTS_OPPONENT);
    }
}
