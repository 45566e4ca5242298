namespace Thornvale.Combat.Tests.Rules;

public class DamageSystemTests
{
    readonly TestBattle _battle = new();

    [Theory]
    [InlineData(0, 0, 1000f / 1145)]
    [InlineData(100, 0, 1000f / 1335)]
    [InlineData(100, 0.2f, 1000f / (1145 + 1.9f * 80))]
    [InlineData(100, 0.5f, 1000f / (1145 + 1.9f * 70))]
    [InlineData(100, -1, 1000f / 1335)]
    public void Defence_reduces_damage(int defense, float piercing, float expected) =>
        Assert.Equal(expected, DamageSystem.GetArmorDamageReduction(piercing, defense, _battle.Config), 0.00001);

    [Theory]
    [InlineData(50, 0, 950, -50, null)]
    [InlineData(5000, 0, 0, -1000, null)]
    [InlineData(50, 30, 980, -20, -30)]
    [InlineData(20, 30, 1000, 0, -20)]
    public void Shields_take_damage_first(int damage, int shield, int health, int change, int? shieldChange)
    {
        var target = _battle.Enemy();
        target.Shield = target.MaxShield = shield;
        _battle.Hit(_battle.Hero(), target, damage);
        Assert.Equal(health, target.Health);
        var healthChange = Assert.Single(_battle.Changes.HealthChanges);
        Assert.Equal((-damage, change), (healthChange.RawChangeValue, healthChange.ChangeValue));
        Assert.Equal(shieldChange, _battle.Changes.ShieldChanges.SingleOrDefault()?.ChangeValue);
    }

    [Fact]
    public void Some_creatures_cannot_be_hurt_or_killed()
    {
        var indestructible = _battle.Enemy();
        indestructible.Indestructible = true;
        var unkillable = _battle.Enemy(10);
        unkillable.Unkillable = true;
        _battle.Hit(_battle.Hero(), indestructible, 50);
        _battle.Hit(_battle.Hero(), unkillable, 50);
        Assert.Equal((1000, 1), (indestructible.Health, unkillable.Health));
        Assert.Equal([true, false], _battle.Changes.HealthChanges.Select(change => change.IsTargetIndestructible));
    }

    [Theory]
    [InlineData(3, new[] { -33, -33, -33 }, new[] { false, true, true })]
    [InlineData(1, new[] { -100 }, new[] { false })]
    public void Direct_damage_is_shared(int sharers, int[] changes, bool[] shared)
    {
        for (var i = 0; i < 3; i++)
            _battle.Enemy().ShareDamage = i < sharers;
        _battle.Hit(_battle.Hero(), _battle.EnemyTeam.AllCreatures()[0], 100);
        Assert.Equal(changes, _battle.Changes.HealthChanges.Select(change => change.ChangeValue));
        Assert.Equal(shared, _battle.Changes.HealthChanges.Select(change => change.SharedDamage));
    }

    [Theory]
    [InlineData(TileColor.RED, TileColor.GREEN, 0.69f, true)]
    [InlineData(TileColor.RED, TileColor.GREEN, 0.71f, false)]
    [InlineData(TileColor.RED, TileColor.BLUE, 0.29f, true)]
    [InlineData(TileColor.RED, TileColor.BLUE, 0.31f, false)]
    [InlineData(TileColor.RED, TileColor.YELLOW, 0.49f, true)]
    [InlineData(TileColor.RED, TileColor.YELLOW, 0.5f, false)]
    public void Colours_decide_on_critical_hits(TileColor attacker, TileColor target, float draw, bool critical)
    {
        var hero = _battle.Hero(color: attacker, change: creature => creature.CriticalChanceFactor = 0.5f);
        _battle.Draws.Script(draw);
        Assert.Equal(critical, CriticalHitSystem.IsCriticalHit(hero, _battle.Enemy(color: target), _battle.Config, _battle.Random));
    }

    /// <summary>The damage of a skill with 100 attack: colour, critical hit and modifiers.</summary>
    [Theory]
    [InlineData(TileColor.NEUTRAL, 0, 0, 100)]
    [InlineData(TileColor.GREEN, 0, 0, 150)]
    [InlineData(TileColor.BLUE, 0, 0, 50)]
    [InlineData(TileColor.GREEN, 1, 0, 300)]
    [InlineData(TileColor.NEUTRAL, 0, 0.25f, 125)]
    [InlineData(TileColor.NEUTRAL, 0, -2, 0)]
    public void Skills_hit_harder_with_the_right_colour(TileColor target, float criticalChance, float modifier, int expectedRaw)
    {
        _battle.Config.ColorAffinityCriticalChanceModification = 0;
        var hero = _battle.Hero(color: TileColor.RED, change: creature =>
        {
            creature.CriticalChanceFactor = criticalChance;
            creature.CriticalDamageFactor = 0.8f;
        });
        hero.AbilityDamageDealModifier = modifier;
        _battle.Use(hero, new AttackSkillConfig { BaseDamageMultiplier = 1, Scope = SkillScope.DEFENDER_TARGET }, _battle.Enemy(color: target));
        var damage = -_battle.Changes.HealthChanges.Sum(change => change.ChangeValue);
        Assert.Equal((int)Math.Round(expectedRaw * 1000f / 1145), damage);
    }

    [Fact]
    public void The_dead_are_reaped()
    {
        var phoenix = _battle.Hero(0);
        var titan = _battle.Hero(0);
        var mortal = _battle.Hero(0);
        foreach (var creature in _battle.HeroTeam.AllCreatures())
            creature.Alive = true;
        phoenix.AdditionalLifes.Add(new CreatureLife { RestoreHealthFactor = 0.5f });
        phoenix.Mana = mortal.Mana = 40;
        titan.Overkillable = true;
        mortal.Speed = 3;
        var actions = new List<IBattleFieldAction>();

        var dead = ReapSystem.ReapCreatures(_battle.HeroTeam.AliveCreatures(), _battle.Changes, actions, false, -1);

        Assert.Equal([mortal], dead);
        Assert.Equal((true, 500, 0), (phoenix.Alive, phoenix.Health, phoenix.Mana));
        Assert.Equal((true, 0, true), (titan.Alive, titan.Health, titan.Overkill));
        Assert.Equal((false, 0, 0d), (mortal.Alive, mortal.Mana, mortal.Speed));
        Assert.Equal(-40, Assert.Single(Assert.IsType<LifeChangedAction>(Assert.Single(actions)).Changes.ManaChanges).ChangeValue);

        phoenix.SetHealth(0);
        Assert.Equal([phoenix], ReapSystem.ReapCreatures(_battle.HeroTeam.AliveCreatures(), _battle.Changes, actions, false, -1));
    }
}
