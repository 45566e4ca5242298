using static Thornvale.Core.Model.Config.SkillScope;

namespace Thornvale.Combat.Tests.Rules;

public class SkillTargetingHandlerTests
{
    readonly TestBattle _battle = new();
    readonly CreatureBattleState _invoker;

    /// <summary>The invoker stands in the middle of three heroes against three enemies, of which the second has the least health.</summary>
    public SkillTargetingHandlerTests()
    {
        _battle.Hero();
        _invoker = _battle.Hero();
        _battle.Hero(0).Alive = false;
        _battle.Enemy(800);
        _battle.Enemy(500);
        _battle.Enemy(700);
    }

    /// <summary>Targets are named by their place; the draw picks the last one where chance decides.</summary>
    [Theory]
    [InlineData(SELF, null, "1")]
    [InlineData(ATTACKER_TARGET, 0, "0")]
    [InlineData(ATTACKER_TARGET_EXCLUDE_SELF, 1, "0")]
    [InlineData(ATTACKER_TARGET_AVOID_SELF, 1, "0")]
    [InlineData(ATTACKER_RANDOM, null, "1")]
    [InlineData(ATTACKER_RANDOM_EXCLUDE_SELF, null, "0")]
    [InlineData(ATTACKER_ALL, null, "0 1")]
    [InlineData(ATTACKER_ALL_EXCLUDE_SELF, null, "0")]
    [InlineData(ATTACKER_ALL_EXCLUDE_TARGET, 0, "1")]
    [InlineData(ATTACKER_ALL_EXCLUDE_TARGET, null, "0 1")]
    [InlineData(DEFENDER_TARGET, 2, "2")]
    [InlineData(DEFENDER_TARGET, null, "1")]
    [InlineData(DEFENDER_RANDOM, null, "2")]
    [InlineData(DEFENDER_ALL, null, "0 1 2")]
    [InlineData(DEFENDER_ALL_EXCLUDE_TARGET, 1, "0 2")]
    [InlineData(DEFENDER_CHAIN, 2, "2 0 1")]
    [InlineData(DEFENDER_CHAIN, null, "1 2 0")]
    [InlineData(UNDEFINED, null, "")]
    public void The_scope_tells_who_is_hit(SkillScope scope, int? aimedAt, string expected) => Assert.Equal(expected, Pick(scope, aimedAt));

    [Theory]
    [InlineData(DEFENDER_TARGET, 0, "2")]
    [InlineData(DEFENDER_RANDOM, null, "2")]
    [InlineData(DEFENDER_ALL, null, "0 1 2")]
    [InlineData(ATTACKER_TARGET, 0, "0")]
    public void Taunt_draws_single_attacks(SkillScope scope, int? aimedAt, string expected)
    {
        _battle.EnemyTeam.AllCreatures()[2].Taunt = true;
        Assert.Equal(expected, Pick(scope, aimedAt));
        if (scope != DEFENDER_TARGET)
            return;
        Assert.Equal("0", Pick(scope, aimedAt, ignoreTaunts: true));
        _invoker.ProvokedBy = _battle.EnemyTeam.AllCreatures()[1];
        Assert.Equal("1", Pick(scope, aimedAt));
        _invoker.IgnoreTauntAndProvoke = true;
        Assert.Equal("0", Pick(scope, aimedAt));
    }

    [Fact]
    public void What_is_meant_for_all_reaches_the_others_where_it_can_do_nothing_to_whoever_taunts()
    {
        var enemies = _battle.EnemyTeam.AllCreatures();
        enemies[2].Taunt = true;
        (enemies[0].Mana, enemies[1].Mana) = (50, 50);
        var skill = _battle.Skill(_invoker, new ManaSkillConfig { Scope = DEFENDER_ALL, ManaFactor = -0.2f });
        var targets = SkillTargetingHandler.GetTargets(_invoker, skill, new(_battle.HeroTeam, _battle.EnemyTeam), _battle.Random);
        Assert.Equal([0, 1], targets.Select(target => target.CreatureBattleState.Position));
    }

    [Fact]
    public void A_chain_weakens()
    {
        var targets = Targets(DEFENDER_CHAIN, 2, false);
        Assert.Equal([1, 0.8f, 0.6f], targets.Select(target => target.Weight));
        Assert.Equal([true, false, false], targets.Select(target => target.Selected && target.MainTarget));
    }

    [Fact]
    public void Alone_a_creature_no_longer_avoids_itself()
    {
        _battle.HeroTeam.AllCreatures()[0].Alive = false;
        Assert.Equal("1", Pick(ATTACKER_TARGET_AVOID_SELF, null));
    }

    [Fact]
    public void Asking_for_targets_draws_nothing()
    {
        var skill = Skill(DEFENDER_RANDOM);
        Assert.True(SkillTargetingHandler.HasValidTargets(_invoker, skill, _battle.HeroTeam, _battle.EnemyTeam));
        Assert.False(SkillTargetingHandler.HasValidTargets(_invoker, Skill(UNDEFINED), _battle.HeroTeam, _battle.EnemyTeam));
        Assert.Equal(0, _battle.Draws.Count);
        Assert.Equal(["Cannot determinate skill target scope for: skill | it has no targets"], _battle.Errors);
    }

    [Fact]
    public void The_player_may_tap_what_the_skill_reaches()
    {
        Assert.Equal([0], Selectable(ATTACKER_TARGET_EXCLUDE_SELF));
        Assert.Equal([0, 1, 2], Selectable(DEFENDER_TARGET));
        Assert.Empty(Selectable(DEFENDER_ALL));
        _battle.EnemyTeam.AllCreatures()[2].Taunt = true;
        Assert.Equal([2], Selectable(DEFENDER_TARGET));

        IEnumerable<int> Selectable(SkillScope scope) =>
            SkillTargetingHandler.GetSelectableTargets(_invoker, Skill(scope), _battle.HeroTeam, _battle.EnemyTeam).Select(target => target.Position);
    }

    ISkill Skill(SkillScope scope) => _battle.Skill(_invoker, new AttackSkillConfig { Scope = scope });

    string Pick(SkillScope scope, int? aimedAt, bool ignoreTaunts = false) =>
        string.Join(" ", Targets(scope, aimedAt, ignoreTaunts).Select(target => target.CreatureBattleState.Position));

    List<SkillTarget> Targets(SkillScope scope, int? aimedAt, bool ignoreTaunts)
    {
        _battle.Draws.Script(0.99f);
        var aim = new SkillAim(_battle.HeroTeam, _battle.EnemyTeam)
        {
            AllyTarget = aimedAt is { } place ? _battle.HeroTeam.AllCreatures()[place] : null,
            OpponentTarget = aimedAt is { } other ? _battle.EnemyTeam.AllCreatures()[other] : null,
            IgnoreTaunts = ignoreTaunts,
        };
        return SkillTargetingHandler.GetTargets(_invoker, Skill(scope), aim, _battle.Random);
    }
}
