using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Rules;
using static Thornvale.Core.Model.Config.ModificationType;
using static Thornvale.Core.Model.Config.Statistics;

namespace Thornvale.Core.Tests.Rules;

public class HeroBonusesTests
{
    static readonly GearSetConfigs Sets =
    [
        new() { SetConfigId = "wolf", ItemsRequired = 2, SetEffect = [Effect(FACTOR, ATTACK, 10)] },
        new() { SetConfigId = "owl", ItemsRequired = 1, SetEffect = [Effect(ADD, CRI_CHANCE, 0.1f)] },
    ];

    static GearSetConfig.SetEffectDescription Effect(ModificationType type, Statistics stat, float value) =>
        new() { EffectType = GearSetConfig.EffectType.STAT, Stat = new() { ModificationType = type, Statistics = stat }, Value = value };

    /// <summary>A hero of 1,000 attack, 100 of which are gear.</summary>
    [Theory]
    [InlineData("wolf", 0)]
    [InlineData("wolf wolf", 90)]
    [InlineData("wolf wolf wolf", 90)]
    [InlineData("wolf wolf wolf wolf", 180)]
    [InlineData("wolf unknown wolf", 90)]
    public void Sets_count_as_often_as_they_are_complete(string worn, int attack)
    {
        var hero = new Creature { Attack = 1000, EquipmentStats = new() { Attack = 100 } };
        var gear = worn.Split(' ').Select(set => new Gear { Set = set }).ToArray();
        Assert.Equal(attack, hero.Sum(HeroBonuses.OfGear(gear, Sets)).ToStats().Attack);
    }

    [Fact]
    public void So_do_the_abilities_of_sets()
    {
        var config = new GameConfig();
        config.GearSetConfig.Add(new() { SetConfigId = "moth", SetEffect = [new() { EffectType = GearSetConfig.EffectType.PASSIVE, Effect = "lamp" }] });
        Assert.Equal(["lamp", "lamp"], new Creature { ActiveSets = ["moth", "moth"] }.GetBattleAbilities(config));
    }

    [Fact]
    public void Bonuses_are_added_and_taken_back()
    {
        var hero = new Creature { Defense = 100, CriticalChanceFactor = 0.25f };
        Gear[] gear = [new() { Set = "owl", MainStat = new() { Statistics = DEFENSE, Value = 12.5f }, AdditionalStats = [new() { Statistics = CRI_CHANCE, Value = 5 }] }];
        var bonus = hero.Sum(HeroBonuses.OfGear(gear, Sets)).ToStats();
        hero.Add(bonus);
        Assert.Equal((112, 0.4f), (hero.Defense, hero.CriticalChanceFactor));
        hero.Add(bonus, times: -1);
        Assert.Equal((100, 0.25f), (hero.Defense, hero.CriticalChanceFactor));
    }
}
