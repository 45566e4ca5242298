using Thornvale.Combat.Engine;
using Thornvale.Combat.Rules;

namespace Thornvale.DevTools;

/// <summary>What becomes of creatures.</summary>
public sealed partial class BattlefieldDebugPanel
{
    public IReadOnlyList<TimedEffectConfig> TimedEffects => config.TimedEffectsConfig.TimedEffects;

    public void KillAll(BattleTeam team) => Show(Battlefield.ProcessDebugRequest(new KillTeamDebugRequest(team, SourceId)));
    public void Kill(CreatureBattleState creature) => Show(Battlefield.ProcessDebugRequest(new KillCreatureDebugRequest(creature, SourceId)));

    public void RefillMana(params IReadOnlyList<CreatureBattleState> creatures) => Refresh(changes =>
    {
        foreach (var creature in creatures) BattleDebugSystem.ChangeMana(creature, ManaSkillInvoker.MAX_MANA, changes, ManaChangeType.DEBUG);
    });

    public void RefillHealth(CreatureBattleState creature) => SetHealth(creature, creature.MaxHealth);

    public void SetHealth(CreatureBattleState creature, int value) => Refresh(changes =>
    {
        BattleDebugSystem.ChangeHealth(creature, SourceId, value, changes, HealthChangeType.DEBUG);
        creature.ApplyEffects();
    });

    public void SetMana(CreatureBattleState creature, int value) => Refresh(changes =>
    {
        BattleDebugSystem.ChangeMana(creature, value, changes, ManaChangeType.DEBUG);
        creature.ApplyEffects();
    });

    public static void SetMaxHealth(CreatureBattleState creature, int value)
    {
        creature.Creature.Health = value;
        creature.ApplyEffects();
    }

    public static void SetAttack(CreatureBattleState creature, int value)
    {
        creature.SetExtraPriority(value);
        creature.ApplyEffects();
    }

    public static void SetDefense(CreatureBattleState creature, int value)
    {
        creature.Creature.Defense = value;
        creature.ApplyEffects();
    }

    /// <summary>Nobody resists it. Who is immune still is.</summary>
    public void AddEffect(CreatureBattleState creature, string effectId, int turns)
    {
        var invoker = new DebugSkillInvoker();
        if (new TimedEffectsFactory(config.TimedEffectsConfig, Battlefield).Create(invoker, effectId, turns) is not { } effect) return;
        var added = TimedEffectSystem.AddTimedEffect(invoker, creature, effect, trueChance: true, config.BattlefieldConfig, default, randomAttackChance: 1);
        Refresh(changes => TimedEffectSystem.Apply(added, changes, order: 0));
    }

    /// <param name="level">From 1. The nearest one that the skill has is taken.</param>
    public void SetSkillLevel(CreatureBattleState creature, int level)
    {
        var record = creature.Creature;
        if (AtLevel(record.SkillConfigId, level) is not var (id, index)) return;
        creature.Skill = _factory.DebugCreateSkillFactory(Battlefield).Create(creature, id);
        (record.SkillConfigId, record.SkillLevel) = (id, index);
    }

    /// <inheritdoc cref="SetSkillLevel"/>
    public void SetPassiveLevel(CreatureBattleState creature, int level)
    {
        if (creature.PassiveEffects is not [var first, ..] || AtLevel(first.PassiveAbilityId, level) is not var (id, index)) return;
        creature.RemovePassiveEffects(effect => effect == first);
        creature.AddPassiveEffect(_factory.DebugCreatePassiveFactory(Battlefield).CreateInRunningBattle(creature, id, creature));
        creature.Creature.PassiveSkillLevel = index;
        creature.ApplyEffects();
    }

    (string Id, int Index)? AtLevel(string skillId, int level)
    {
        if (config.SkillsLevelsConfig.GetLevelsSkillConfig(skillId) is not { } levels) return null;
        var index = Math.Clamp(level, 1, levels.MaxLevel) - 1;
        return (levels.Levels[index], index);
    }

    public IEnumerable<IRageTrigger> Rages => Battlefield.HeroTeam.AliveCreatures().Concat(Battlefield.EnemyTeam.AliveCreatures())
        .SelectMany(creature => creature.PassiveEffects).SelectMany(effect => effect.Triggers).OfType<IRageTrigger>();

    /// <summary>So many turns are left until it begins.</summary>
    public void SetRage(int turns)
    {
        foreach (var rage in Rages.ToArray()) Show(rage.DebugChange(turns));
    }

    /// <summary>Whom effects come from that a developer has added.</summary>
    sealed class DebugSkillInvoker : SkillInvoker
    {
        public override int Id => SourceId;
        public override BattleTeam Team => BattleTeam.HEROES;
        public override int TotalAttack => 0;
        public override bool SkillReady => false;
        public override IReadOnlyList<SkillTarget> InvokeSkill(SkillAim aim, BattleActionChanges changes) => throw new NotSupportedException();
    }
}
