namespace Thornvale.Combat.Tests.Engine;

public class CreatureModTests
{
    readonly CreatureModsConfig _configs = new();
    readonly CreatureBattleState _creature = new(
        new Creature
        {
            Health = 1000, StartHealth = 650, Attack = 105, Defense = 50, SpeedGainFactor = 100, ManaGainFactor = 3,
            EquipmentStats = new Stats { Attack = 5, Defense = 10 },
        },
        null,
        new CreatureTeam(),
        0);

    ICreatureMod Create(CreatureModConfig config)
    {
        config.ModId = config.Category.ToString();
        _configs.Mods.Add(config);
        return new CreatureModFactory(_configs).Create(config.ModId);
    }

    [Theory]
    [InlineData(CreatureModCategory.MOD_ATTACK, 10, 0.1f, 2, 146)]
    [InlineData(CreatureModCategory.MOD_ATTACK, -200, 0, 1, 0)]
    [InlineData(CreatureModCategory.MOD_ATTACK, 2.5f, 0, 1, 107)]
    [InlineData(CreatureModCategory.MOD_ATTACK, 3.5f, 0, 1, 109)]
    [InlineData(CreatureModCategory.MOD_BASE_ATTACK, 0, 0.1f, 1, 115)]
    [InlineData(CreatureModCategory.STEP_MOD_ATTACK, 10, 0, 1, 135)]
    public void Attack_changes_by_a_fixed_amount_and_a_share(CreatureModCategory category, float value, float factor, float multiplier, int expected)
    {
        var mod = Create(new CreatureModConfig
        {
            Category = category, ChangeValue = value, ChangeFactor = factor, Attribute = CreatureAttribute.MISSING_HEALTH, AttributeThreshold = 0.1f,
        });
        mod.Multiplier = multiplier;
        mod.ModifyStats(_creature);
        Assert.Equal(expected, _creature.TotalAttack);
    }

    [Fact]
    public void Every_kind_changes_something()
    {
        foreach (var category in Enum.GetValues<CreatureModCategory>())
        {
            var mod = Create(new CreatureModConfig
            {
                Category = category, ChangeValue = 1, ChangeFactor = 0.5f, Attribute = CreatureAttribute.MISSING_HEALTH,
                AttributeThreshold = 0.1f, TimeEffectId = "x",
            });
            if (category <= CreatureModCategory.COMPOSITE)
                continue;
            Assert.Equal((int)category, mod.Priority);
            mod.Multiplier = 1;
            var before = Describe();
            mod.ModifyStats(_creature);
            Assert.NotEqual((category, before), (category, Describe()));
            _creature.ResetStats();
        }
    }

    string Describe() => string.Join(" ", typeof(CreatureBattleState).GetProperties().Select(property => property.GetValue(_creature) switch
    {
        System.Collections.ICollection items => items.Count,
        HashSet<string> ids => ids.Count,
        HashSet<Core.Model.Config.TimedEffectCategory> categories => categories.Count,
        var value => value,
    }));

    [Fact]
    public void Whoever_is_raised_with_a_higher_maximum_gets_its_health_once()
    {
        var mod = Create(new CreatureModConfig { Category = CreatureModCategory.MOD_HEALTH, ChangeFactor = 0.2f });
        mod.Multiplier = 1;
        (_creature.Alive, _creature.Health) = (false, 0);
        mod.ModifyStats(_creature);
        (_creature.Alive, _creature.Health) = (true, _creature.MaxHealth);
        mod.ModifyStats(_creature);
        Assert.Equal(1200, _creature.Health);
    }

    [Fact]
    public void A_composite_passes_its_multiplier_on_and_comes_after_its_members()
    {
        Create(new CreatureModConfig { Category = CreatureModCategory.MOD_ATTACK, ChangeValue = 10 });
        Create(new CreatureModConfig { Category = CreatureModCategory.MATCH_COUNT, ChangeValue = 1 });
        var mod =
            Create(new CreatureModConfig { Category = CreatureModCategory.COMPOSITE, ElementIds = ["MOD_ATTACK", "MATCH_COUNT", "nothing", "COMPOSITE"] });
        mod.Multiplier = 3;
        mod.ModifyStats(_creature);
        Assert.Equal(((int)CreatureModCategory.MATCH_COUNT, 135, 1), (mod.Priority, _creature.TotalAttack, _creature.MovesLimit));
        Assert.Equal("nothing Err(Missing config for creatureMod id: 'nothing')", new CreatureModFactory(_configs).Create("nothing").ToString());
    }
}
