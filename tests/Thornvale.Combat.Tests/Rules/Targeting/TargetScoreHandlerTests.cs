using static Thornvale.Core.Model.Config.RuleDirection;
using static Thornvale.Core.Model.Config.SkillTargetProperty;

namespace Thornvale.Combat.Tests.Rules;

public class TargetScoreHandlerTests
{
    readonly TestBattle _battle = new();

    [Theory]
    [InlineData(HEALTH, HIGHEST, 1000, int.MaxValue)]
    [InlineData(HEALTH, HIGHEST, 500, 1073741824)]
    [InlineData(HEALTH, LOWEST, 1000, 0)]
    [InlineData(MANA, HIGHEST, 1000, 10002)]
    [InlineData(MANA, LOWEST, 1000, 2147483648 - 10000)]
    [InlineData(ATTACK, HIGHEST, 1000, 123401)]
    [InlineData(CRIT_CHANCE, HIGHEST, 1000, 13)]
    [InlineData(BUFF, HIGHEST, 1000, 0)]
    [InlineData(BUFF, LOWEST, 1000, int.MaxValue)]
    [InlineData(SHIELD, HIGHEST, 1000, 147483649)]
    [InlineData(SHIELD, LOWEST, 1000, 2000000001)]
    [InlineData(POSITION, HIGHEST, 1000, 1)]
    [InlineData(POSITION, LOWEST, 1000, 2147483646)]
    public void Scores_by_rule(SkillTargetProperty property, RuleDirection direction, int health, long expected)
    {
        var hero = _battle.Hero(health, change: creature => (creature.Attack, creature.CriticalChanceFactor) = (1234, 0.125f));
        hero.Mana = 100;
        Assert.Equal((uint)expected, TargetScoreHandler.CalculateScore(hero, property, direction, false));
    }

    [Fact]
    public void A_hero_at_full_health_can_count_too() => Assert.Equal(1u, TargetScoreHandler.CalculateScore(_battle.Hero(), HEALTH, LOWEST, true));

    /// <summary>The first of equal scores is not always the first that was given.</summary>
    [Theory]
    [InlineData(new[] { 100, 200 }, new[] { 1, 0 })]
    [InlineData(new[] { 100, 100 }, new[] { 0, 1 })]
    [InlineData(new[] { 100, 100, 200 }, new[] { 2, 1, 0 })]
    [InlineData(new[] { 100, 100, 100, 200 }, new[] { 3, 0, 1, 2 })]
    public void Ranks_the_best_first(int[] attacks, int[] expected)
    {
        foreach (var attack in attacks)
            _battle.Enemy(change: enemy => enemy.Attack = attack);
        var ranking = Skill(new TargetRule { SkillTargetProperty = ATTACK }).CalculateTargetsScores(_battle.EnemyTeam.AllCreatures());
        Assert.Equal(expected, ranking.Select(entry => entry.Target.Position));
    }

    [Fact]
    public void The_skill_decides_between_equals_of_the_rule()
    {
        _battle.Enemy(900, change: enemy => enemy.Attack = 200);
        _battle.Enemy(300, change: enemy => enemy.Attack = 200);
        _battle.Enemy(100, change: enemy => enemy.Attack = 50);
        var ranking = Skill(new TargetRule { SkillTargetProperty = ATTACK }).CalculateTargetsScores(_battle.EnemyTeam.AllCreatures());
        Assert.Equal([1, 0, 2], ranking.Select(entry => entry.Target.Position));
    }

    [Fact]
    public void An_attack_in_a_composite_skill_decides_alone()
    {
        _battle.Skills.Skills.Add(new AttackSkillConfig { SkillId = "attack", Type = SkillType.ATTACK, Scope = SkillScope.DEFENDER_TARGET });
        _battle.Skills.Skills.Add(new HealSkillConfig { SkillId = "heal", Type = SkillType.HEAL, Scope = SkillScope.ATTACKER_TARGET });
        var hero = _battle.Hero(500);
        var enemy = _battle.Enemy();
        var skill = _battle.Skill(hero, new CompositeSkillConfig { ElementIds = ["attack", "heal"], Scope = SkillScope.DEFENDER_TARGET });
        Assert.Equal([enemy], skill.CalculateTargetsScores([hero, enemy]).Select(entry => entry.Target));
    }

    /// <summary>The first draw decides whether the best is taken, the second which of the others.</summary>
    [Theory]
    [InlineData(1, 0.99f, 1)]
    [InlineData(0.5f, 0.6f, 2)]
    public void A_careless_creature_takes_a_worse_target(float chance, float draw, int expected)
    {
        _battle.Enemy(500);
        _battle.Enemy(100);
        _battle.Enemy(900);
        _battle.Draws.Script(draw, 0.9f);
        var best = TargetScoreHandler.FindBestTarget(Skill(null), _battle.EnemyTeam.AllCreatures(), chance, _battle.Random);
        Assert.Equal(expected, best?.Position);
    }

    [Fact]
    public void Focus_fire_prefers_the_weak_and_the_broken()
    {
        _battle.Config.IgnoreDefCap = 0;
        var hero = _battle.Hero(color: TileColor.RED);
        var enemy = _battle.Enemy(262);
        Assert.Equal(2147483647u - 30, FocusFire.CalculateScore(hero, enemy, _battle.Config));
        _battle.Affect(enemy, new ModNumberStatTimedEffectConfig { Category = TimedEffectCategory.MOD_DEFENSE, ChangeValue = -1 }, id: "decrease_defense");
        Assert.Equal(2147483646u, FocusFire.CalculateScore(hero, enemy, _battle.Config));
    }

    ISkill Skill(TargetRule? rule) =>
        _battle.Skill(_battle.Hero(), new AttackSkillConfig { Scope = SkillScope.DEFENDER_TARGET, TargetRule = rule });
}
