using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Rules;

namespace Thornvale.Core.Tests.Rules;

public class TavernRulesTests
{
    [Theory]
    [InlineData(-5, 0, 10)]
    [InlineData(3600, 0, 10)]
    [InlineData(3601, 0, 20)]
    [InlineData(5400, 120, 24)]
    [InlineData(5400, 600, 30)]
    public void Each_hour_costs_and_impatience_costs_more(long secondsLeft, int skippedMinutes, int price) => Assert.Equal(price, new DragonsTavernConfig
    {
        SpeedUpMissionPricePerHour = new(10, "gold"), SpeedUpPricePercentageModifierPerHour = .1f, SpeedUpPricePercentageModifierLimit = .5f,
    }.SpeedUpPrice(skippedMinutes, secondsLeft));

    static Creature Hero(int id, TileColor color, int power, CreatureRarity rarity = CreatureRarity.COMMON, params CapturingFeature[] lockedBy) =>
        new() { Id = id, Color = color, Power = power, Rarity = rarity, LockedBy = lockedBy };

    [Fact]
    public void Each_hero_brings_one_thing_of_each_kind()
    {
        var wanted = new TavernMissionRequirements([new TavernMissionPowerRequirementConfig([3000, 5000]),
            new TavernMissionColorRequirementConfig([TileColor.RED, TileColor.RED])], new());
        wanted.Update([Hero(1, TileColor.RED, 4000, CreatureRarity.EPIC), Hero(2, TileColor.BLUE, 6000)]);
        Assert.Equal((3, 4, false), (wanted.TotalCurrentProgress, wanted.TotalTargetProgress, wanted.Fulfilled));
        wanted.Update([Hero(1, TileColor.RED, 4000), Hero(2, TileColor.RED, 4000)]);
        Assert.Equal([2, 1], wanted.All.Select(requirement => requirement.CurrentProgress).Order().Reverse());
    }

    [Fact]
    public void The_best_team_has_what_is_wanted_and_leaves_the_strong_at_home()
    {
        var wanted = new TavernMissionRequirements([new TavernMissionColorRequirementConfig([TileColor.RED, TileColor.GREEN])], new());
        var team = wanted.GetMostAccurateTeam([Hero(1, TileColor.BLUE, 1), Hero(2, TileColor.RED, 1, lockedBy: CapturingFeature.TAVERN_MISSION),
            Hero(3, TileColor.RED, 1, lockedBy: CapturingFeature.PVP_DEFENDER), Hero(4, TileColor.GREEN, 1), Hero(5, TileColor.YELLOW, 1)], 3);
        Assert.Equal([3, 4, 5], team.Select(hero => hero.Id));
        Assert.True(wanted.Fulfilled);
        Assert.Single(wanted.GetMostAccurateTeam([Hero(1, TileColor.BLUE, 1)], 3));
    }
}
