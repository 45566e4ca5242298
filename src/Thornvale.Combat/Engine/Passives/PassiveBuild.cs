namespace Thornvale.Combat.Engine;

/// <summary>
/// What the triggers of one configured ability are built from. The owner is whose ability it is: the invoker itself, or whoever gave it to the invoker, such
/// as a leader or dragon. Composite abilities are built of several configurations with one root, where their counters live.
/// </summary>
sealed class PassiveBuild(
    PassiveAbilityConfig config,
    CreatureBattleState invoker,
    SkillInvoker owner,
    IBattleSkillData root,
    IBattlefield battlefield,
    SkillFactory skillFactory,
    CreatureModFactory modFactory)
{
    TriggerRule? _rule;

    public PassiveAbilityConfig Config => config;
    public CreatureBattleState Invoker => invoker;
    public SkillInvoker Owner => owner;
    public bool ConditionNamesTarget => config.Condition.Contains("target", StringComparison.Ordinal);

    public TriggerRule Rule => _rule ??= CreateRule();

    /// <summary>What the triggers of an element are built from when this ability consists of others.</summary>
    public PassiveBuild For(PassiveAbilityConfig element) => new(element, invoker, owner, root, battlefield, skillFactory, modFactory);

    TriggerRule CreateRule()
    {
        var context = new BattleSkillContext(battlefield, invoker, owner);
        return new TriggerRule(
            BattleSkillContextHelper.GetTargetCondition(config.PassiveAbilityId, config.Condition, context),
            BattleSkillContextHelper.GetModFormula(config.PassiveAbilityId, config.ModificatorFormula, context),
            new BattleSkillData(root));
    }

    /// <summary>A new skill at each call, or none when the configuration names none.</summary>
    public ISkill? CreateSkill() => string.IsNullOrEmpty(config.SkillId) ? null : skillFactory.Create(invoker, config.SkillId);

    public ICreatureMod[] CreateMods() => Array.ConvertAll(config.CreatureMods, modFactory.Create);

    public EffectExecutor InvokeSkill(bool passTarget, bool clearTarget) =>
        EffectExecutors.InvokeSkill(invoker, CreateSkill()!, passTarget, clearTarget);

    public EffectExecutor RestoreHealth() => EffectExecutors.RestoreHealth(invoker, config.ChangeValue, config.ChangeFactor, config.PassiveIcon);

    public EffectExecutor RestoreMana() => EffectExecutors.RestoreMana(invoker, config.ChangeValue, config.ChangeFactor, config.PassiveIcon);

    public EffectExecutor SetCounter() => EffectExecutors.SetCounter(config.CounterId, root);

    public EffectExecutor UpdateCounter() => EffectExecutors.UpdateCounter(config.CounterId, root);

    public IEffectTrigger On(BattleEventKind kind, EventSubject subject, EffectExecutor executor) =>
        new EventTrigger(kind, subject, invoker, config.Priority, Rule, executor);
}
