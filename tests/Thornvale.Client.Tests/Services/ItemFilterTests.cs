using Thornvale.Client.Services.Filters;
using static Thornvale.Client.Services.Filters.GearFilter;

namespace Thornvale.Client.Tests.Services;

public sealed class ItemFilterTests
{
    static readonly Gear[] Owned =
    [
        new() { Id = 1, UsedBy = Gear.FREE, Set = "wolf", Stars = 5,
            MainStat = Stat(Statistics.HEALTH, ModificationType.ADD), AdditionalStats = [Stat(Statistics.SPEED, ModificationType.FACTOR)] },
        new() { Id = 2, UsedBy = Gear.FREE, Set = "oak", Stars = 6, MainStat = Stat(Statistics.HEALTH, ModificationType.FACTOR) },
        new() { Id = 3, UsedBy = 7, Set = "oak", Stars = 6, MainStat = Stat(Statistics.HEALTH, ModificationType.ADD) },
    ];

    static StatisticsModification Stat(Statistics statistics, ModificationType type) => new() { Statistics = statistics, ModificationType = type };

    public static TheoryData<GearFilterSet, int[]> Choices => new()
    {
        { new(), [1, 2] },
        { new() { SelectedCheckBoxes = { GearCheckBox.EQUIPPED_GEAR } }, [1, 2, 3] },
        { new() { SelectedSets = { "oak" } }, [2] },
        { new() { SelectedRanks = { GearRank.FIVE, GearRank.ONE } }, [1] },
        { new() { SelectedMainStats = { GearStats.HP } }, [1] },
        { new() { SelectedMainStats = { GearStats.HP_PERCENT } }, [2] },
        { new() { SelectedAdditionalStat = GearStats.SPD, SelectedAdditionalStat2 = GearStats.SPD }, [1] },
        { new() { SelectedAdditionalStat = GearStats.SPD, SelectedAdditionalStat2 = GearStats.ACC }, [] },
    };

    [Theory, MemberData(nameof(Choices))]
    public void Gear_that_heroes_wear_shows_only_on_request(GearFilterSet choice, int[] shown)
    {
        var filter = new GearFilter { CurrentFilterSet = choice };
        Assert.Equal(shown, Owned.Where(filter.CheckFilters).Select(gear => gear.Id));
    }

    [Fact]
    public void Each_kind_of_reward_has_a_category_but_what_nobody_knows()
    {
        GameItemsConfig config = new();
        config.AddType(new(GameItemCategory.HERO, "nyx", 0, false, 0, false));
        config.AddType(new(GameItemCategory.RELIC, "crown", 0, false, 0, false));
        WaitingReward[] rewards = [.. new[] { "nyx", "crown", "novelty" }.Select(name => new WaitingReward { Item = new() { Name = name } })];
        InboxFilter filter = new();
        Assert.Equal(3, filter.Filter(rewards, config).Count);
        filter.CurrentFilter.Add(InboxFilter.Category.HEROES);
        Assert.Equal("nyx", Assert.Single(filter.Filter(rewards, config)).Item.Name);
        filter.CurrentFilter.Add(InboxFilter.Category.EQUIPMENT);
        Assert.Equal(["nyx", "crown"], filter.Filter(rewards, config).Select(reward => reward.Item.Name));
    }
}
