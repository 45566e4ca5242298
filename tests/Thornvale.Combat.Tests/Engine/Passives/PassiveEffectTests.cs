namespace Thornvale.Combat.Tests.Engine;

/// <summary>Passive abilities at work in small battles.</summary>
public class PassiveEffectTests
{
    readonly Arena _arena = new();

    public PassiveEffectTests() => _arena.Skill(
        new AttackSkillConfig { SkillId = "strike", Type = SkillType.ATTACK, Scope = SkillScope.DEFENDER_TARGET, BaseDamageMultiplier = 1, TrueDamage = true });

    static void Kill(Battlefield battle, int id)
    {
        battle.Creature(id).SetHealth(0);
        battle.StepTo<EndTurnAction>();
    }

    [Fact]
    public void Modifiers_work_in_the_order_of_their_priority_while_their_condition_holds()
    {
        _arena.Mod("attack", CreatureModCategory.MOD_ATTACK, 10, 0.1f);
        _arena.Mod("health", CreatureModCategory.MOD_HEALTH, 0, 0.2f);
        var fury = _arena.Passive(new PassiveAbilityConfig
        {
            Category = "add_mod", Condition = "target.remaining_health > 50%", ModificatorFormula = "2", CreatureMods = ["attack", "health", "nothing"],
        });
        var battle = _arena.Start([_arena.Hero(attack: 105, passives: fury)], [_arena.Enemy()]);
        battle.Process();
        var hero = battle.Creature(1);
        Assert.Equal((146, 1400, 1400), (hero.TotalAttack, hero.MaxHealth, hero.Health));
        hero.ApplyEffects();
        Assert.Equal((146, 1400, 1400), (hero.TotalAttack, hero.MaxHealth, hero.Health));

        hero.SetHealth(300);
        hero.ApplyEffects();
        Assert.Equal((105, 1000), (hero.TotalAttack, hero.MaxHealth));
        Assert.True(Assert.Single(hero.GetPassiveEffectViews()).HideEffect);
    }

    [Fact]
    public void Abilities_reach_companions_and_opponents_but_go_no_further()
    {
        _arena.Mod("more", CreatureModCategory.MOD_ATTACK, 5);
        _arena.Mod("less", CreatureModCategory.MOD_ATTACK, -3);
        var share = _arena.Passive(new PassiveAbilityConfig { Category = "share_mod", CreatureMods = ["more"] });
        var infect = _arena.Passive(new PassiveAbilityConfig { Category = "infect_mod", CreatureMods = ["less"] });
        var battle = _arena.Start([_arena.Hero(passives: share), null, _arena.Hero(passives: infect)], [_arena.Enemy(), _arena.Enemy()], [_arena.Enemy()]);
        battle.Process();
        Assert.Equal([15, 15, 7, 7], battle.HeroTeam.AllCreatures().Concat(battle.EnemyTeam.AllCreatures()).Select(creature => creature.TotalAttack));
        Assert.Equal([0, 2], battle.HeroTeam.AllCreatures().Select(hero => hero.Position));
    }

    [Fact]
    public void Each_extra_life_answers_once()
    {
        var first = _arena.Passive(new PassiveAbilityConfig { PassiveAbilityId = "first", Category = "resurrection", SkillId = "strike", ChangeFactor = 0.5f });
        var second =
            _arena.Passive(new PassiveAbilityConfig { PassiveAbilityId = "second", Category = "resurrection", SkillId = "strike", ChangeFactor = 0.1f });
        var battle = _arena.Start([_arena.Hero(passives: [first, second])], [_arena.Enemy(health: 100000)]);
        battle.StepTo<WaveStarted>();
        var answers = new List<int>();
        battle.OnAdvanceBattle += actions => answers.AddRange(actions.OfType<PhoenixResurrectionPassiveEffectAction>().Select(action => action.Invoker.Health));
        Kill(battle, 1);
        Kill(battle, 1);
        Assert.Equal([500, 100], answers);
        battle.Creature(1).SetHealth(0);
        Assert.Equal(BattleStatus.LOSS, battle.StepTo<EndGameAction>().BattleResult);
    }

    [Fact]
    public void Whomever_poison_fells_is_hurt_before_he_rises()
    {
        _arena.Config.TimedEffectsConfig.TimedEffects.Add(
            new NumberChangingTimedEffectConfig { TimedEffectId = "poison", Category = TimedEffectCategory.HEALTH_CHANGING, ChangeFactor = -2 });
        _arena.Skill(new TimedEffectSkillConfig
        {
            SkillId = "poison", Type = SkillType.TIME_EFFECT, Scope = SkillScope.SELF, TimeEffectId = "poison", TurnsLeft = 2, TrueChance = true,
        });
        var life = _arena.Passive(new PassiveAbilityConfig { Category = "resurrection", SkillId = "strike", ChangeFactor = 0.5f });
        var poison = _arena.Passive(new PassiveAbilityConfig { Category = "on_wave_start", SkillId = "poison" });
        var battle = _arena.Start([_arena.Hero(passives: [life, poison])], [_arena.Enemy(health: 100000)]);
        List<IBattleFieldAction> actions;
        do actions = battle.Step();
        while (!actions.Exists(action => action is LifeChangedAction));
        Assert.True(actions.FindIndex(action => action is CreatureStatsChangeAction { Changes.HealthChanges.Count: > 0 })
            < actions.FindIndex(action => action is LifeChangedAction));
    }

    [Fact]
    public void A_counterattack_strikes_the_last_attacker_once_enough_hits_are_gathered()
    {
        var counter = _arena.Passive(new PassiveAbilityConfig
        {
            Category = "counterattack", SkillId = "strike", Threshold = 2, Condition = "skill.counter >= skill.threshold",
        });
        var battle = _arena.Start([_arena.Hero(1, passives: counter)], [_arena.Enemy(100), _arena.Enemy(99)]);
        var strike = battle.StepTo<SkillAction>();
        Assert.Equal((1, true), (strike.Source.Id, strike.ActiveSkill));
        Assert.Equal(battle.CurrentTurnCreature, Assert.Single(strike.Targets).CreatureBattleState);
    }

    [Theory]
    [InlineData("when_attacked")]
    [InlineData("counterattack")]
    public void Whoever_has_hit_gets_the_answer_also_while_another_taunts(string category)
    {
        _arena.Config.TimedEffectsConfig.TimedEffects.Add(new TimedEffectConfig { TimedEffectId = "taunt", Category = TimedEffectCategory.TAUNT });
        _arena.Skill(new TimedEffectSkillConfig
        {
            SkillId = "taunt", Type = SkillType.TIME_EFFECT, Scope = SkillScope.SELF, TimeEffectId = "taunt", TurnsLeft = 9, TrueChance = true,
        });
        var taunt = _arena.Passive(new PassiveAbilityConfig { Category = "on_wave_start", SkillId = "taunt" });
        var answer = _arena.Passive(new PassiveAbilityConfig { Category = category, SkillId = "strike" });
        var battle = _arena.Start([_arena.Hero(1, passives: answer)], [_arena.Enemy(passives: taunt), _arena.Enemy(100)]);
        Assert.Equal(-2, Assert.Single(battle.StepTo<SkillAction>(skill => skill.Source.Id == 1).Targets).CreatureBattleState.Id);
        Assert.True(battle.Creature(-1).Taunt);
    }

    /// <summary>Two thieves want the attacker's last mana.</summary>
    [Fact]
    public void Nobody_stands_in_for_whoever_has_nothing_left_to_lose()
    {
        _arena.Skill(new ManaSkillConfig { SkillId = "steal", Type = SkillType.MANA, Scope = SkillScope.DEFENDER_TARGET, ManaFactor = -0.5f });
        var thief = _arena.Passive(new PassiveAbilityConfig { Category = "when_ally_attacked_target_attacker", SkillId = "steal" });
        var (attacker, bystander) = (_arena.Enemy(100), _arena.Enemy(1));
        attacker.ManaGainFactor = bystander.ManaGainFactor = 0;
        var battle = _arena.Start([_arena.Hero(1), _arena.Hero(1, passives: thief), _arena.Hero(1, passives: thief)], [attacker, bystander]);
        battle.StepTo<StartTurnAction>();
        (battle.Creature(-1).Mana, battle.Creature(-2).Mana) = (20, 50);
        battle.StepTo<EndTurnAction>();
        Assert.Equal((0, 50), (battle.Creature(-1).Mana, battle.Creature(-2).Mana));
    }

    [Fact]
    public void The_death_of_a_boss_takes_its_wave_along()
    {
        var boss = _arena.Passive(new PassiveAbilityConfig { Category = "wave_boss" });
        var battle = _arena.Start([_arena.Hero()], [_arena.Enemy(passives: boss), _arena.Enemy()]);
        battle.StepTo<StartTurnAction>();
        battle.Creature(-1).SetHealth(0);
        Assert.Equal(BattleStatus.WON, battle.StepTo<EndGameAction>().BattleResult);
    }

    [Fact]
    public void A_titan_rages_from_its_threshold_on()
    {
        _arena.Mod("attack", CreatureModCategory.MOD_ATTACK, 10);
        var rage = _arena.Passive(new PassiveAbilityConfig { Category = "raid_boss_rage", Threshold = 3, ChangeFactor = 0.5f, CreatureMods = ["attack"] });
        var battle = _arena.Start([_arena.Hero(health: 1000000)], [_arena.Enemy(health: 1000000, passives: rage)]);
        var rages = Enumerable.Range(0, 5).Select(_ => battle.StepTo<RagePassiveEffectAction>()).ToArray();
        Assert.Equal([(-2, 0), (-1, 0), (0, 0.5f), (1, 1), (2, 1.5f)], rages.Select(action => (action.RageTimer, action.Modificator)));
        battle.Creature(-1).ApplyEffects();
        Assert.Equal((40, true), (battle.Creature(-1).TotalAttack, battle.Creature(-1).Immune));
        Assert.Equal(0, battle.Creature(-1).PassiveEffects[0].Triggers.OfType<IRageTrigger>().Single().DebugChange(0).Modificator);
    }

    [Fact]
    public void Who_comes_back_to_life_rages_like_the_others()
    {
        var rage = _arena.Passive(new PassiveAbilityConfig { Category = "pvp_rage", Threshold = 10 });
        var battle = _arena.Start([_arena.Hero(health: 1000000, passives: rage), _arena.Hero(passives: rage)], [_arena.Enemy(health: 1000000)]);
        battle.StepTo<EndTurnAction>();
        Kill(battle, 2);
        battle.StepTo<EndTurnAction>();
        battle.Creature(2).Alive = true;
        battle.Creature(2).SetHealth(1000);
        var rages = new List<int>();
        battle.OnAdvanceBattle += actions => rages.AddRange(actions.OfType<RagePassiveEffectAction>().Select(action => action.RageTimer));
        battle.StepTo<EndTurnAction>();
        Assert.Equal([-6, -6], rages);
    }

    [Fact]
    public void A_skill_that_repeats_itself_for_ever_is_stopped()
    {
        var recast = _arena.Passive(new PassiveAbilityConfig { Category = "persistent_recast" });
        var battle = _arena.Start([_arena.Hero(skill: "strike", passives: recast)], [_arena.Enemy(health: 1000000)]);
        battle.StepTo<StartTurnAction>();
        battle.Creature(1).SetMana(100);
        var strikes = battle.Step().OfType<SkillAction>().ToArray();
        Assert.InRange(strikes.Length, 10, 100);
        Assert.Equal((false, true, 0), (strikes[0].Recast, strikes[1].Recast, battle.Creature(1).Mana));
    }

    [Fact]
    public void Restored_mana_of_one_step_is_one_action()
    {
        var mana = _arena.Passive(new PassiveAbilityConfig { Category = "mana_on_start_turn", ChangeFactor = 0.25f });
        var battle = _arena.Start([_arena.Hero(passives: mana), _arena.Hero(passives: mana)], [_arena.Enemy()]);
        Assert.Equal([25, 25], battle.StepTo<RestoreManaAction>().Changes.ManaChanges.Select(change => change.ChangeValue));
    }

    [Fact]
    public void Triggers_fire_by_priority_then_side_then_speed_and_not_for_the_dead()
    {
        string Greet(string id, int priority) => _arena.Passive(new PassiveAbilityConfig
        {
            PassiveAbilityId = id, Category = "gw_trap_composite", Priority = priority,
        });
        var battle = _arena.Start(
            [_arena.Hero(50, passives: Greet("slow", 5)), _arena.Hero(60, passives: Greet("fast", 5))],
            [_arena.Enemy(passives: Greet("early", 1)), _arena.Enemy(99, passives: Greet("enemy", 5)), _arena.Enemy(health: 0, passives: Greet("dead", 0))]);
        battle.Process();
        Assert.Equal(["early", "fast", "slow", "enemy"], battle.Step().OfType<GuildWarTrapEffectAction>().Select(action => action.EffectId));
    }
}
