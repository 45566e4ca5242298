namespace Thornvale.Combat.Tests.Engine;

/// <summary>What becomes of configured passive abilities.</summary>
public class PassiveEffectFactoryTests
{
    readonly Arena _arena = new();
    readonly Battlefield _battle;

    public PassiveEffectFactoryTests()
    {
        _arena.Skill(new AttackSkillConfig { SkillId = "strike", Type = SkillType.ATTACK, Scope = SkillScope.DEFENDER_TARGET, BaseDamageMultiplier = 1 });
        _battle = _arena.Start([_arena.Hero()], [_arena.Enemy()]);
    }

    IPassiveEffect Create(PassiveAbilityConfig config) => new BattlefieldFactory(_arena.Config, _arena).DebugCreatePassiveFactory(_battle)
        .Create(_battle.Creature(1), _arena.Passive(config), _battle.Creature(1));

    [Fact]
    public void Every_kind_builds()
    {
        Assert.Equal(181, PassiveEffectFactory.Kinds.Count());
        foreach (var kind in PassiveEffectFactory.Kinds)
        {
            var effect = Create(new PassiveAbilityConfig
            {
                Category = kind, SkillId = "strike", CounterId = "souls", Condition = "target.alive", ElementIds = ["add_mod"],
            });
            Assert.True(effect.Triggers.Count is 1 or 2, kind);
            Assert.DoesNotContain(effect.Triggers, trigger => trigger is ErrorTrigger);
        }
    }

    [Theory]
    [InlineData("when_attacked", "", "souls", "Missing Skill for ")]
    [InlineData("resurrection", "", "souls", "Missing Skill for ")]
    [InlineData("set_counter_on_death", "strike", "", "Missing counter id for strike")]
    [InlineData("on_ability_attack_multitarget", "strike", "", "Passive on_ability_attack_multitarget require conditions with <targets>.")]
    [InlineData("health_on_death", "strike", "souls", "Unsupported Passive: health_on_death")]
    [InlineData("Recast", "strike", "souls", "Unsupported Passive: Recast")]
    public void An_incomplete_ability_does_nothing_and_says_why(string kind, string skill, string counter, string message) =>
        Assert.Equal(message, Assert.Single(Create(new PassiveAbilityConfig { Category = kind, SkillId = skill, CounterId = counter }).Triggers).ToString());

    [Fact]
    public void A_composite_ability_leaves_out_what_is_missing_and_what_leads_back_to_it()
    {
        _arena.Passive(new PassiveAbilityConfig { Category = "life_steal" });
        var effect = Create(new PassiveAbilityConfig { Category = "composite", ElementIds = ["life_steal", "nothing", "composite"] });
        Assert.Equal(["Missing config for nothing", "Passive composite contains itself"],
            effect.Triggers.OfType<ErrorTrigger>().Select(error => error.ToString()));
        Assert.Equal(4, effect.Triggers.Count);
        Assert.Same(_battle.Creature(1), _battle.GetFirstHeroInTeamWithThisPassive("life_steal", BattleTeam.HEROES));
        Assert.Null(_battle.GetFirstHeroInTeamWithThisPassive("nothing", BattleTeam.HEROES));
    }

    [Fact]
    public void A_carrier_of_a_passive_is_found_without_its_level()
    {
        _battle.AddPassiveToCache(_battle.Creature(1), "fury_level_3");
        Assert.Null(_battle.GetFirstHeroInTeamWithThisPassive("fury_level_3", BattleTeam.HEROES));
        Assert.NotNull(_battle.GetFirstHeroInTeamWithThisPassive("fury", BattleTeam.HEROES));
        _battle.Creature(1).Alive = false;
        Assert.Null(_battle.GetFirstHeroInTeamWithThisPassive("fury", BattleTeam.HEROES));
    }
}
