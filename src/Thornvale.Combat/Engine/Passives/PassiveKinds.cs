using System.Collections.Frozen;
using static Thornvale.Combat.Engine.BattleEventKind;
using static Thornvale.Combat.Engine.EventSubject;

namespace Thornvale.Combat.Engine;

/// <summary>Builds the triggers of one kind of passive ability.</summary>
delegate IReadOnlyList<IEffectTrigger> PassiveKind(PassiveBuild build);

/// <summary>
/// The kinds of passive abilities by the name that the configuration uses. Most kinds are an event and something that happens then: their name is the
/// event's with a prefix that says what, and without one a skill is cast. The others change computations or have rules of their own.
/// </summary>
static class PassiveKinds
{
    /// <summary>What an event can bring about. Each prefix exists only for some events.</summary>
    [Flags]
    enum Effects
    {
        NONE = 0,

        /// <summary>A skill that finds its own target.</summary>
        SKILL = 1,

        /// <summary>A skill aimed at the creature that the event is about.</summary>
        AIMED_SKILL = 2,
        HEALTH = 4,
        MANA = 8,
        COUNTERS = 16,
        ALL = HEALTH | MANA | COUNTERS,
    }

    /// <summary>An event with the triggers that answer to it, in the order in which they are built.</summary>
    sealed record EventRow(string Name, Effects Effects, params (BattleEventKind Kind, EventSubject Subject)[] Triggers);

    static readonly EventRow[] Events =
    [
        new("on_wave_start", Effects.SKILL | Effects.ALL, (WAVE_START, HOLDER)),
        new("on_pre_turn", Effects.SKILL | Effects.COUNTERS, (PRE_TURN, CREATURE)),
        new("on_start_turn", Effects.SKILL | Effects.ALL, (START_TURN, CREATURE)),
        new("on_end_turn", Effects.SKILL | Effects.ALL, (END_TURN, CREATURE)),
        new("on_death", Effects.SKILL | Effects.COUNTERS, (DEATH, HOLDER)),
        new("on_ally_death", Effects.SKILL | Effects.ALL, (ALLY_DEATH, CREATURE)),
        new("on_enemy_death", Effects.SKILL | Effects.ALL, (ENEMY_DEATH, CREATURE)),

        // The skills of these three have rules of their own, below.
        new("on_attack", Effects.ALL, (BOARD_ATTACK, CREATURE), (SKILL_ATTACK, HOLDER)),
        new("on_block_attack", Effects.ALL, (BOARD_ATTACK, CREATURE)),
        new("on_ability_attack", Effects.ALL, (SKILL_ATTACK, HOLDER)),

        new("when_attacked", Effects.AIMED_SKILL | Effects.ALL, (ATTACKED_FROM_BOARD, CREATURE), (ATTACKED_BY_SKILL, CREATURE)),
        new("when_attacked_by_blocks", Effects.AIMED_SKILL | Effects.ALL, (ATTACKED_FROM_BOARD, CREATURE)),
        new("when_attacked_by_ability", Effects.AIMED_SKILL | Effects.HEALTH | Effects.COUNTERS, (ATTACKED_BY_SKILL, CREATURE)),
        new("on_ability_received", Effects.MANA, (ATTACKED_BY_SKILL, CREATURE)),
        new("when_affected_by_ability", Effects.AIMED_SKILL | Effects.ALL, (AFFECTED_BY_SKILL, CREATURE)),

        new("when_ally_attacked_target_self", Effects.AIMED_SKILL | Effects.ALL, (ALLY_ATTACKED, HOLDER)),
        new("when_ally_attacked_target_ally", Effects.AIMED_SKILL | Effects.ALL, (ALLY_ATTACKED, CREATURE)),
        new("when_ally_attacked_target_attacker", Effects.AIMED_SKILL | Effects.ALL, (ALLY_ATTACKED, OTHER)),

        new("when_ally_attacking_by_blocks_target_self", Effects.AIMED_SKILL | Effects.ALL, (ALLY_ATTACKING_BY_BLOCKS, HOLDER)),
        new("when_ally_attacking_by_blocks_target_ally", Effects.AIMED_SKILL | Effects.ALL, (ALLY_ATTACKING_BY_BLOCKS, CREATURE)),
        new("when_ally_attacking_by_blocks_target_opponent", Effects.AIMED_SKILL | Effects.ALL, (ALLY_ATTACKING_BY_BLOCKS, OTHER)),

        new("when_ally_attacking_by_ability_target_self", Effects.AIMED_SKILL | Effects.ALL, (ALLY_ATTACKING_BY_SKILL, HOLDER)),
        new("when_ally_attacking_by_ability_target_ally", Effects.AIMED_SKILL | Effects.ALL, (ALLY_ATTACKING_BY_SKILL, CREATURE)),
        new("when_ally_attacking_by_ability_multi_target_opponents", Effects.AIMED_SKILL | Effects.ALL, (ALLY_ATTACKING_BY_SKILL, EACH_TARGET)),

        new("when_ally_attacking_target_self", Effects.AIMED_SKILL | Effects.ALL, (ALLY_ATTACKING_BY_BLOCKS, HOLDER), (ALLY_ATTACKING_BY_SKILL, HOLDER)),
        new("when_ally_attacking_target_ally", Effects.AIMED_SKILL | Effects.ALL, (ALLY_ATTACKING_BY_BLOCKS, CREATURE), (ALLY_ATTACKING_BY_SKILL, CREATURE)),

        // The counters spell this event differently.
        new("when_ally_attacking_target_opponent_multi_target", Effects.AIMED_SKILL | Effects.HEALTH | Effects.MANA,
            (ALLY_ATTACKING_BY_BLOCKS, OTHER), (ALLY_ATTACKING_BY_SKILL, EACH_TARGET)),
        new("when_ally_attacking_target_opponent", Effects.COUNTERS, (ALLY_ATTACKING_BY_BLOCKS, OTHER), (ALLY_ATTACKING_BY_SKILL, EACH_TARGET)),

        new("when_ally_affected_by_ability_target_self", Effects.AIMED_SKILL | Effects.ALL, (ALLY_AFFECTED_BY_SKILL, HOLDER)),
        new("when_ally_affected_by_ability_target_ally", Effects.AIMED_SKILL | Effects.ALL, (ALLY_AFFECTED_BY_SKILL, CREATURE)),
        new("when_ally_affected_by_ability_target_attacker", Effects.AIMED_SKILL | Effects.ALL, (ALLY_AFFECTED_BY_SKILL, OTHER)),
    ];

    /// <summary>The special kinds, by name.</summary>
    static readonly Dictionary<string, PassiveKind> Special = new()
    {
        ["on_attack"] = NeedsSkill(build => [SkillOnBoardAttack(build), SkillOnSkillAttack(build, passTarget: false)]),
        ["on_block_attack"] = NeedsSkill(build => [SkillOnBoardAttack(build)]),
        ["on_ability_attack"] = NeedsSkill(build => [SkillOnSkillAttack(build, passTarget: true)]),
        ["on_ability_attack_multitarget"] = NeedsSkill(build => build.ConditionNamesTarget
            ? [build.On(SKILL_ATTACK, EACH_TARGET, build.InvokeSkill(passTarget: true, clearTarget: false))]
            : [new ErrorTrigger($"Passive {build.Config.Category} require conditions with <targets>.")]),
        ["wave_boss"] = build => [build.On(DEATH, HOLDER, EffectExecutors.KillWave(build.Invoker))],
        ["recast"] = build => [new RecastTrigger(build.Invoker, build.Rule, build.CreateSkill(), true)],
        ["persistent_recast"] = build => [new RecastTrigger(build.Invoker, build.Rule, build.CreateSkill(), false)],
        ["counterattack"] = build => [new CounterattackEffectTrigger(build.Invoker, build.Rule, build.CreateSkill(), build.Config)],
        ["display_counter"] = build => [DisplayCounter(build, DisplayMethodType.RAW)],
        ["display_counter_countdown"] = build => [DisplayCounter(build, DisplayMethodType.COUNTDOWN)],
        ["resurrection"] = NeedsSkill(build => [new PhoenixResurrectionEffectTrigger(build.Invoker, build.CreateSkill()!, build.Config)]),
        ["life_steal"] = build => [LifeStealByBlocks(build), LifeStealBySkills(build)],
        ["life_steal_blocks"] = build => [LifeStealByBlocks(build)],
        ["life_steal_ability"] = build => [LifeStealBySkills(build)],
        ["add_mod"] = build => [new AddModStatsModifier(build.Rule, build.CreateMods(), build.Config)],
        ["infect_mod"] = build => [new InfectModStatsModifier(build.Invoker, build.Owner, build.Rule, build.CreateMods(), build.Config)],
        ["share_mod"] = build => [new ShareModStatsModifier(build.Invoker, build.Owner, build.Rule, build.CreateMods(), build.Config)],
        ["overkill"] = build => [new OverkillStatsModifier(build.Rule)],
        ["pvp_rage"] = build => [new RageEffectTrigger(build.Invoker, build.Rule, build.CreateMods(), build.Config)],
        ["raid_boss_rage"] = build => [new TitanRageEffectTrigger(build.Invoker, build.Rule, build.CreateMods(), build.Config)],
    };

    static readonly FrozenDictionary<string, PassiveKind> Kinds =
        ListEventKinds().Concat(PassiveModKinds.List()).Concat(Special).ToFrozenDictionary(StringComparer.Ordinal);

    public static IEnumerable<string> Names => Kinds.Keys;

    public static PassiveKind? Find(string? category) => category == null ? null : Kinds.GetValueOrDefault(category);

    static IEnumerable<KeyValuePair<string, PassiveKind>> ListEventKinds()
    {
        foreach (var row in Events)
        {
            if (row.Effects.HasFlag(Effects.SKILL))
                yield return new(row.Name, NeedsSkill(build => React(build, row, () => build.InvokeSkill(passTarget: false, clearTarget: true))));
            if (row.Effects.HasFlag(Effects.AIMED_SKILL))
                yield return new(row.Name, NeedsSkill(build => React(build, row, () => build.InvokeSkill(passTarget: true, clearTarget: false))));
            if (row.Effects.HasFlag(Effects.HEALTH))
                yield return new("health_" + row.Name, build => React(build, row, build.RestoreHealth));
            if (row.Effects.HasFlag(Effects.MANA))
                yield return new("mana_" + row.Name, build => React(build, row, build.RestoreMana));
            if (row.Effects.HasFlag(Effects.COUNTERS))
            {
                yield return new("set_counter_" + row.Name, NeedsCounter(build => React(build, row, build.SetCounter)));
                yield return new("update_counter_" + row.Name, NeedsCounter(build => React(build, row, build.UpdateCounter)));
            }
        }
    }

    static IEffectTrigger[] React(PassiveBuild build, EventRow row, Func<EffectExecutor> createExecutor) =>
        Array.ConvertAll(row.Triggers, trigger => build.On(trigger.Kind, trigger.Subject, createExecutor()));

    static PassiveKind NeedsSkill(PassiveKind kind) =>
        build => string.IsNullOrEmpty(build.Config.SkillId) ? [new ErrorTrigger($"Missing Skill for {build.Config.SkillId}")] : kind(build);

    static PassiveKind NeedsCounter(PassiveKind kind) =>
        build => string.IsNullOrEmpty(build.Config.CounterId) ? [new ErrorTrigger($"Missing counter id for {build.Config.SkillId}")] : kind(build);

    /// <summary>Aimed at whoever was hit if the condition speaks of it; otherwise the skill follows the selected target.</summary>
    static IEffectTrigger SkillOnBoardAttack(PassiveBuild build) =>
        build.On(BOARD_ATTACK, CREATURE, build.InvokeSkill(build.ConditionNamesTarget, clearTarget: false));

    static IEffectTrigger SkillOnSkillAttack(PassiveBuild build, bool passTarget) =>
        build.On(SKILL_ATTACK, build.ConditionNamesTarget ? FIRST_TARGET : ONLY_TARGET, build.InvokeSkill(passTarget, clearTarget: !passTarget));

    static CounterDisplayEffectTrigger DisplayCounter(PassiveBuild build, DisplayMethodType displayMethod) =>
        new(build.Invoker, build.Rule, build.Config, displayMethod);

    static AttackerBoardHitLifeStealEffect LifeStealByBlocks(PassiveBuild build) => new(build.Invoker, build.Rule, build.Config.ChangeFactor);

    static AttackerSkillHitLifeStealEffect LifeStealBySkills(PassiveBuild build) => new(build.Invoker, build.Rule, build.Config.ChangeFactor);
}
