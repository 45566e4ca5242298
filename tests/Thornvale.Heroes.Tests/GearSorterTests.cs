using Thornvale.Client.Services.Filters;

namespace Thornvale.Heroes.Tests;

public class GearSorterTests
{
    [Theory]
    [InlineData(SortGearBy.TYPE, "1 3 2 4")]
    [InlineData(SortGearBy.RANK, "2 1 3 4")]
    [InlineData(SortGearBy.RARITY, "1 3 4 2")]
    [InlineData(SortGearBy.UPGRADE_LEVEL, "4 2 1 3")]
    [InlineData(SortGearBy.SUB_STAT_1, "4 2 1 3")]
    [InlineData(SortGearBy.SUB_STAT_2, "2 1 3 4")] // nobody looks for a second one
    public void Gear_is_sorted_and_equals_keep_their_order(SortGearBy sort, string expected)
    {
        Gear Make(int id, GearSlotType slot, int stars, int rarity, int level, float speed = 0) => new()
        {
            Id = id, SlotType = slot, Stars = stars, Rarity = (CreatureRarity)rarity, Level = level,
            AdditionalStats = speed == 0 ? [] : [new() { Statistics = Statistics.SPEED, Value = speed }],
        };
        Gear[] gear =
        [
            Make(4, GearSlotType.SHOES, 4, 5, 9, speed: 3), Make(1, GearSlotType.WEAPON, 5, 5, 0),
            Make(3, GearSlotType.WEAPON, 5, 5, 0), Make(2, GearSlotType.HEAD, 6, 1, 3),
        ];
        var filter = new GearFilterSet { SelectedAdditionalStat = GearFilter.GearStats.SPD };
        Assert.Equal(expected, string.Join(' ', GearSorter.SortGear(gear, sort, filter).Select(piece => piece.Id)));
    }
}
