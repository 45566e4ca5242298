using static Thornvale.Core.Model.Battle.BattleRuleType;

namespace Thornvale.Client.Tests.Services;

public class EventBattleHelperTests
{
    static readonly GameConfig Config = new();
    static readonly Gamestate State = new();
    static readonly EventBattleHelper Helper = new(Config, State);
    static readonly Creature Hero = new()
    {
        Id = 1, CreatureConfigId = "brannoc", Color = TileColor.RED, Class = CreatureClass.WARRIOR, Rarity = CreatureRarity.EPIC, Ascension = 4,
    };

    static EventBattleHelperTests()
    {
        Config.CreaturesConfig.Creatures.Add(new() { CreatureConfigId = "brannoc", Faction = CreatureFaction.EMPIRE });
        State.HeroCollection.SetItem(1, Hero);
    }

    [Theory]
    [InlineData(AUTO_FILTER_COLOR, "Blue;RED;", true)]
    [InlineData(AUTO_FILTER_COLOR, "blue", false)]
    [InlineData(AUTO_FILTER_COLOR, " blue", true)] // nobody knows such a colour
    [InlineData(AUTO_FILTER_FACTION, "empire;far_east", true)]
    [InlineData(AUTO_FILTER_FACTION, "far_east", false)]
    [InlineData(AUTO_FILTER_CLASS, "healer", false)]
    [InlineData(AUTO_FILTER_RARITY, "legendary", false)]
    [InlineData(AUTO_FILTER_ASCENSION, "3;4", true)]
    [InlineData(AUTO_FILTER_ASCENSION, "04", false)]
    [InlineData(TURN_LIMIT, "blue", true)]
    public void Rules_tell_who_may_fight(BattleRuleType type, string names, bool allowed)
    {
        BattleSpecialRule[] rules = [new() { Type = type, ModificatorId = names }];
        Assert.Equal(allowed, Helper.AreConditionsSatisfied(Hero, rules));
        Assert.Equal(allowed, Helper.AreConditionsSatisfiedForTeam(new() { Heroes = [-1, 1] }, rules));
        Assert.True(Helper.AreConditionsSatisfiedForTeam(new() { Heroes = [-1, -1] }, rules));
    }

    [Fact]
    public void A_hero_without_a_folk_belongs_to_none() =>
        Assert.False(Helper.AreConditionsSatisfied(new() { CreatureConfigId = "stranger" }, [new() { Type = AUTO_FILTER_FACTION, ModificatorId = "empire" }]));
}
