namespace Thornvale.Combat.Tests.Rules;

public class HealSystemTests
{
    readonly TestBattle _battle = new();

    [Theory]
    [InlineData(HealthChangeType.HEAL, 900, 0, false, 50, 50)]
    [InlineData(HealthChangeType.HEAL, 970, -0.5f, false, 100, 30)]
    [InlineData(HealthChangeType.HEAL, 900, -1, false, 50, 0)]
    [InlineData(HealthChangeType.HEAL, 900, 0, true, 50, 0)]
    [InlineData(HealthChangeType.RESURRECT, 900, -1, true, 50, 50)]
    [InlineData(HealthChangeType.HEAL, 1000, 0, false, 50, 0)]
    public void Heals(HealthChangeType type, int health, float modifier, bool unrecoverable, int healing, int expected)
    {
        var target = _battle.Hero(health);
        target.HealReceivedModifier = modifier;
        target.Unrecoverable = unrecoverable;
        HealSystem.ApplyHeal(target, healing, new HealthChangeCause(5, type), _battle.Changes);
        Assert.Equal(health + expected, target.Health);
        Assert.Equal(expected > 0 ? 1 : 0, _battle.Changes.HealthChanges.Count);
    }

    [Fact]
    public void Only_resurrection_helps_the_dead()
    {
        var target = _battle.Hero(0);
        HealSystem.ApplyHeal(target, 100, new HealthChangeCause(5, HealthChangeType.HEAL), _battle.Changes);
        Assert.Equal(0, target.Health);
        HealSystem.Resurrect(target, 100, 5, _battle.Changes);
        Assert.Equal((true, 100), (target.Alive, target.Health));
        Assert.True(Assert.Single(_battle.Changes.StatusChanges).Resurrected);
    }

    [Fact]
    public void A_revived_hero_forgets_what_kept_it_from_healing()
    {
        var hero = _battle.Hero();
        _battle.Affect(hero, new TimedEffectConfig { Category = TimedEffectCategory.UNRECOVERABLE });
        hero.SetHealth(0);
        ReapSystem.ReapCreatures([hero], _battle.Changes, [], false, 0);
        HealSystem.Revive(hero, hero.MaxHealth, _battle.Changes);
        Assert.Equal(1000, hero.Health);
    }

    [Fact]
    public void Life_steal_counts_each_hit_on_an_opponent()
    {
        var hero = _battle.Hero(500);
        var enemy = _battle.Enemy();
        _battle.Hit(hero, enemy, 15);
        _battle.Hit(hero, enemy, 17);
        _battle.Hit(hero, _battle.Hero(), 100);
        _battle.Hit(enemy, hero, 100);
        LifeBalanceSystem.ApplyChangeHealth(enemy, -100, hero.Id, _battle.Changes);
        Assert.Equal(8 + 8, HealSystem.LifeSteal(hero, _battle.Changes, 0.5f, HealthChangeType.LIFE_STEAL, ""));
        Assert.Equal(416, hero.Health);
    }

    [Fact]
    public void Life_balance_brings_everybody_to_the_same_share()
    {
        var small = _battle.Hero(100, change: creature => creature.Health = 100);
        var large = _battle.Hero(20, change: creature => creature.Health = 200);
        Assert.Equal([-45, 90], LifeBalanceSystem.EvaluateChangeHealth(small, large));
    }
}
