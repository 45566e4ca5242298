/*
 * Turns a skill id into a ready skill object for one owner. The public Create starts with an empty
 * stack of parents and hands over to the private one, which looks up the config and either builds
 * a single skill from a shared setup or, for a composite, calls CreateParts. CreateParts calls
 * Create again for each element, so the two recurse until only single skills are left.
 */
using System.Collections.Immutable;

namespace Thornvale.Combat.Rules;

/// <summary>
/// Builds the skills of one battle. A skill that is missing, of no known kind, contains itself or has a formula that cannot be read throws here, while the
/// battle is built.
/// </summary>
public sealed class SkillFactory(
    SkillsConfig skillsConfig, TimedEffectsConfig timedEffectsConfig, BattlefieldConfig battlefieldConfig, IBattleSituation battlefield)
{
    /// <summary>How deep skills may consist of skills.</summary>
    const int MaxDepth = 8;

    readonly TimedEffectsFactory _timedEffectsFactory = new(timedEffectsConfig, battlefield);

    public ISkill Create(SkillInvoker owner, string skillId) => Create(owner, skillId, []);

    /// <summary>
    /// The parents are the ids of the composites around this skill, innermost first.
    /// </summary>
    ISkill Create(SkillInvoker owner, string skillId, ImmutableStack<string> parents)
    {
        var config = skillsConfig.GetSkillConfig(skillId) ?? throw new ArgumentNullException(nameof(skillId), $"Missing skill config for Id: {skillId}");
        // An undefined scope is only logged; the skill is still built.
        if (TargetScopeHelper.GetTargetScope(config.Scope) == TargetScope.UNDEFINED)
            battlefield.Log.Error($"Cannot determinate skill target scope for: {skillId}", "it has no targets");
        if (config is CompositeSkillConfig composite)
            return new CompositeSkill(composite, owner, battlefield, CreateParts(composite, owner, parents));

        // The cast gives null for an owner that is not a creature, so the context then carries the
        // owner only as invoker.
        var context = new BattleSkillContext(battlefield, owner as CreatureBattleState, owner);
        var setup = new SkillSetup(
            owner,
            battlefield,
            battlefieldConfig,
            BattleSkillContextHelper.GetActivationCondition(config.SkillId, config.ActivationCondition, context),
            BattleSkillContextHelper.GetTargetCondition(config.SkillId, config.TargetCondition, context));
        // A new kind of single skill needs its own arm here, or its config ends in the exception.
        return config switch
        {
            RemoveEffectSkillConfig removeEffects => new RemoveEffectsSkill(removeEffects, setup),
            TimedEffectSkillConfig timedEffect => new TimedEffectSkill(timedEffect, setup, _timedEffectsFactory),
            AttackSkillConfig attack => new AttackSkill(attack, setup),
            HealSkillConfig heal => new HealSkill(heal, setup),
            ManaSkillConfig mana => new ManaSkill(mana, setup),
            ResurrectSkillConfig resurrect => new ResurrectSkill(resurrect, setup),
            ChangeTimedEffectSkillConfig changeEffect => new ChangeTimedEffectSkill(changeEffect, setup),
            LifeFillSkillConfig lifeFill => new LifeFillSkill(lifeFill, setup),
            LifeBalanceSkillConfig lifeBalance => new LifeBalanceSkill(lifeBalance, setup),
            ChangeCounterSkillConfig changeCounter => new ChangeCounterSkill(changeCounter, setup),
            SetCounterSkillConfig setCounter => new SetCounterSkill(setCounter, setup),
            _ => throw new ArgumentException($"Unsupported SkillBaseData: {config.GetType().Name}"),
        };
    }

    List<ISkill> CreateParts(CompositeSkillConfig config, SkillInvoker owner, ImmutableStack<string> parents)
    {
        // If A contains B and B contains A, the second A finds the parents "B < A" and throws.
        // Eight nested composites pass, because the innermost sees seven parents; a ninth sees
        // eight and throws.
        if (parents.Contains(config.SkillId) || parents.Count() >= MaxDepth)
            throw new ArgumentException($"Skill {config.SkillId} contains itself or is nested too deeply: {string.Join(" < ", parents)}");
        // Push returns a new stack and leaves parents as it was, so siblings do not see each other
        // and the same skill may occur twice side by side.
        var path = parents.Push(config.SkillId);
        return [.. config.ElementIds.Select(id => Create(owner, id, path))];
    }
}
