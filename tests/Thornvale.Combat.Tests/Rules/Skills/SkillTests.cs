using static Thornvale.Core.Model.Config.SkillScope;

namespace Thornvale.Combat.Tests.Rules;

public class SkillTests
{
    readonly TestBattle _battle = new();
    readonly CreatureBattleState _hero;
    readonly CreatureBattleState _enemy;

    public SkillTests()
    {
        _hero = _battle.Hero(800);
        _enemy = _battle.Enemy();
    }

    [Theory]
    [InlineData(DEFENDER_ALL, 2, "0 1 2, 0 1 2, 0 1 2")]
    [InlineData(DEFENDER_CHAIN, 1, "0 3, 1 4, 2 5")]
    public void Repeated_hits_are_numbered(SkillScope scope, int repeats, string expected)
    {
        _battle.Enemy();
        _battle.Enemy();
        var targets = _battle.Use(_hero, new AttackSkillConfig { AddedDamage = 10, Scope = scope, RepeatCount = repeats });
        Assert.Equal(expected, string.Join(", ", targets.Select(target => string.Join(" ", target.Hits))));
    }

    /// <summary>The first draw is for the group, the others for each target.</summary>
    [Theory]
    [InlineData(0.5f, false, new[] { 1, 0.5f, 0.6f }, "True False")]
    [InlineData(0.5f, true, new[] { 0.5f, 1, 1 }, "True True")]
    [InlineData(0.5f, true, new[] { 0.6f, 0, 0 }, "False False")]
    [InlineData(0, false, new[] { 1f, 1, 1 }, "True True")]
    public void Hits_need_luck(float chance, bool group, float[] draws, string expected)
    {
        _battle.Enemy();
        _battle.Draws.Script(draws);
        var config = new AttackSkillConfig { TrueDamage = true, Scope = DEFENDER_ALL, SuccessChance = chance, GroupSuccessChance = group };
        var targets = _battle.Use(_hero, config);
        Assert.Equal(expected, string.Join(" ", targets.Select(target => target.Success && !target.Failed)));
    }

    [Fact]
    public void Conditions_hold_back_creatures_only()
    {
        _battle.Enemy(300);
        var config = new AttackSkillConfig { AddedDamage = 10, Scope = DEFENDER_ALL, TargetCondition = "target.remaining_health < 50%" };
        Assert.Equal([300 - 9], _battle.Use(_hero, config).Select(target => target.CreatureBattleState.Health));
        config.ActivationCondition = "ANY(creature.full_mana)";
        Assert.Empty(_battle.Use(_hero, config));
        Assert.Equal(2, _battle.Use(new Booster(new BoosterConfig(), 1, BattleTeam.HEROES), config).Count);
    }

    [Fact]
    public void A_skill_knows_how_often_it_fired()
    {
        var skill = _battle.Skill(_hero, new AttackSkillConfig { AddedDamage = 10, Scope = DEFENDER_ALL, ActivationCondition = "skill.once_per.turn" });
        Assert.Single(Activate());
        Assert.Empty(Activate());
        skill.ResetActivations(false, true, false);
        Assert.Single(Activate());

        IReadOnlyList<SkillTarget> Activate() => skill.Activate(new SkillAim(_battle.HeroTeam, _battle.EnemyTeam), _battle.Changes);
    }

    [Theory]
    [InlineData(0, 50, false, 50)]
    [InlineData(100, 0, true, 300)]
    public void Boosters_and_dragons_hit_without_regard_for_defence(int attack, int added, bool dragon, int expected)
    {
        _enemy.Defense = 500;
        SkillInvoker invoker = dragon
            ? new TeamCommander(new DragonData { Attack = attack, CriticalRateFactor = 1, CriticalDamageFactor = 2 }, true)
            : new Booster(new BoosterConfig(), 1, BattleTeam.HEROES);
        _battle.Use(invoker, new AttackSkillConfig { AddedDamage = added, BaseDamageMultiplier = dragon ? 1 : 0, Scope = DEFENDER_ALL });
        Assert.Equal(1000 - expected, _enemy.Health);
    }

    [Fact]
    public void Heals_whoever_needs_it_most()
    {
        var weak = _battle.Hero(300);
        _battle.Parameters.UseAutoCommonEffects = true;
        var target = Assert.Single(_battle.Use(_hero, new HealSkillConfig { HealFactor = 0.25f, HealValue = 10, Scope = ATTACKER_TARGET }));
        Assert.Equal((weak, 560, AutoCommonEffectsHelper.HEAL), (target.CreatureBattleState, weak.Health, target.CommonEffectCategory));
    }

    [Theory]
    [InlineData(0.25f, 65)]
    [InlineData(-0.1f, 30)]
    public void Gives_or_drains_mana(float factor, int expected)
    {
        _enemy.Mana = 40;
        _battle.Use(_hero, new ManaSkillConfig { ManaFactor = factor, Scope = DEFENDER_TARGET });
        Assert.Equal(expected, _enemy.Mana);
    }

    [Theory]
    [InlineData(300, false, 800)]
    [InlineData(900, true, 800)]
    [InlineData(900, false, 900)]
    public void Life_fill_brings_the_target_to_the_invokers_share(int health, bool opponent, int expected)
    {
        _enemy.SetHealth(100);
        var target = opponent ? _battle.Enemy(health) : _battle.Hero(health);
        _battle.Use(_hero, new LifeFillSkillConfig { Scope = opponent ? DEFENDER_TARGET : ATTACKER_TARGET }, target);
        Assert.Equal(expected, target.Health);
    }

    [Theory]
    [InlineData(0, false, 600)]
    [InlineData(0.5f, false, 900)]
    [InlineData(0, true, 0)]
    public void Resurrects_the_dead(float bonus, bool blocked, int expected)
    {
        var dead = _battle.Hero(0);
        dead.BlockResurrection = blocked;
        _hero.ResurrectHealDealModifier = bonus;
        _battle.Use(_hero, new ResurrectSkillConfig { HealthRestored = 100, HealthRestoredFactor = 0.5f, Scope = ATTACKER_TARGET });
        Assert.Equal((expected, expected > 0), (dead.Health, dead.Alive));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 2)]
    public void Removes_effects_of_an_ally(int limit, int left)
    {
        for (var i = 0; i < 2; i++)
        {
            _battle.Affect(_hero, new TimedEffectConfig { Category = TimedEffectCategory.TAUNT, Stackable = true });
            _battle.Affect(_hero, new TimedEffectConfig { Category = TimedEffectCategory.STUN, Stackable = true });
        }
        _battle.Use(_hero, new RemoveEffectSkillConfig { Beneficial = true, Disadvantageous = true, RemoveLimit = limit, Scope = SELF });
        Assert.Equal(left, _hero.TimedEffects.Count);
        Assert.All(_battle.Changes.TimedEffectChanges, change => Assert.Equal(TimedEffectChangeType.CLEANSE, change.ChangeType));
    }

    /// <summary>With the smallest resistance of 15 percent, a draw of 0.15 fails.</summary>
    [Theory]
    [InlineData(0.15f, 1)]
    [InlineData(0.16f, 0)]
    public void An_opponent_may_keep_its_buff(float draw, int left)
    {
        _battle.Affect(_enemy, new TimedEffectConfig { Category = TimedEffectCategory.TAUNT });
        _battle.Draws.Script(0, 0, draw);
        _battle.Use(_hero, new RemoveEffectSkillConfig { Beneficial = true, Scope = DEFENDER_TARGET });
        Assert.Equal(left, _enemy.TimedEffects.Count);
    }

    /// <summary>An ability that helps once a battle would be used up.</summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Accuracy_is_only_asked_for_against_buffs(bool beneficial, int expected)
    {
        var (ability, accuracy) = (new PassiveEffect("accuracy"), new CountedModificator());
        ability.Add([accuracy]);
        _hero.AddPassiveEffect(ability);
        _battle.Affect(_enemy, new TimedEffectConfig { Category = TimedEffectCategory.TAUNT });
        _battle.Affect(_enemy, new TimedEffectConfig { Category = TimedEffectCategory.STUN });
        _battle.Use(_hero, new RemoveEffectSkillConfig { Beneficial = beneficial, Disadvantageous = true, Scope = DEFENDER_TARGET });
        Assert.Equal(expected, accuracy.Uses);
    }

    sealed class CountedModificator : IAttackerModificator<SkillAttackMod>
    {
        public int Uses { get; private set; }

        public void Evaluate(CreatureBattleState other, ref SkillAttackMod mod) => Uses++;

        public void ResetCounter(bool wave, bool turn, bool round) { }
    }

    [Fact]
    public void Lengthens_one_effect()
    {
        var taunt = _battle.Affect(_hero, new TimedEffectConfig { Category = TimedEffectCategory.TAUNT });
        var other = _battle.Affect(_hero, new TimedEffectConfig { Category = TimedEffectCategory.IMMUNITY });
        _battle.Use(_hero, new ChangeTimedEffectSkillConfig { TimeEffectId = "taunt", TurnsLeft = 3, Scope = SELF });
        Assert.Equal((5, 2), (taunt.TurnsLeft, other.TurnsLeft));
    }

    [Fact]
    public void Counts_on_creatures()
    {
        _battle.Use(_hero, new SetCounterSkillConfig { CounterId = "souls", CounterValue = 2, Scope = SELF });
        _battle.Use(_hero, new ChangeCounterSkillConfig { CounterId = "souls", CounterValue = 3, Scope = SELF });
        Assert.True(_hero.TryGetCustomCounter("souls", out var souls));
        Assert.Equal(5, souls);
    }

    [Fact]
    public void Life_balance_takes_from_the_healthier()
    {
        var ally = _battle.Hero(200);
        var targets = _battle.Use(_hero, new LifeBalanceSkillConfig { Scope = ATTACKER_TARGET });
        Assert.Equal((500, 500), (_hero.Health, ally.Health));
        Assert.Equal([ally, _hero], targets.Select(target => target.CreatureBattleState));
        Assert.Empty(_battle.Use(_hero, new LifeBalanceSkillConfig { Scope = ATTACKER_ALL }));

        ally.SetHealth(100);
        _battle.Use(new Booster(new(), 1, BattleTeam.HEROES), new LifeBalanceSkillConfig { Scope = ATTACKER_ALL });
        Assert.Equal((300, 300), (_hero.Health, ally.Health));
    }

    [Fact]
    public void A_composite_skill_runs_its_parts_on_the_same_target()
    {
        _battle.Effects.TimedEffects.Add(new ModNumberStatTimedEffectConfig
        {
            TimedEffectId = "break", Category = TimedEffectCategory.MOD_DEFENSE, ChangeFactor = -1,
        });
        Part("break", new TimedEffectSkillConfig { TimeEffectId = "break", TurnsLeft = 2, TrueChance = true, Scope = DEFENDER_TARGET });
        Part("attack", new AttackSkillConfig { AddedDamage = 1145, Scope = DEFENDER_TARGET, EffectCategory = "slash" });
        Part("heal", new HealSkillConfig { HealValue = 50, Scope = SELF });
        _enemy.Creature.Defense = 1000;
        _enemy.ApplyEffects();
        _battle.Enemy(color: TileColor.RED);

        var composite = new CompositeSkillConfig { ElementIds = ["break", "attack", "heal"], Scope = DEFENDER_TARGET, EffectCategory = "glow" };
        var targets = _battle.Use(_hero, composite, _enemy);

        Assert.Equal((0, 850), (_enemy.Health, _hero.Health));
        Assert.Equal([(_enemy, "slash", true), (_hero, "glow", false)],
            targets.Select(target => (target.CreatureBattleState, target.EffectCategory, target.AttackSkill)));
    }

    [Fact]
    public void What_cannot_be_built_is_refused_before_the_battle()
    {
        Part("loop", new CompositeSkillConfig { ElementIds = ["loop"], Scope = SELF });
        Assert.Contains("Missing skill config for Id: nothing", Refusal(new CompositeSkillConfig { ElementIds = ["nothing"], Scope = SELF }));
        Assert.Equal("Unsupported SkillBaseData: BaseSkillConfig", Refusal(new BaseSkillConfig { Scope = SELF }));
        Assert.Contains("contains itself", Refusal(new CompositeSkillConfig { ElementIds = ["loop"], Scope = SELF }));
        Assert.Contains("Unexpected token", Refusal(new HealSkillConfig { Scope = SELF, TargetCondition = "target.alive AND" }));

        string Refusal(BaseSkillConfig config) => Assert.ThrowsAny<Exception>(() => _battle.Skill(_hero, config)).Message;
    }

    void Part(string id, BaseSkillConfig config)
    {
        config.SkillId = id;
        _battle.Skills.Skills.Add(config);
    }
}
