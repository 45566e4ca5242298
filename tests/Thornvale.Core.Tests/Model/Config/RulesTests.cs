using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;

namespace Thornvale.Core.Tests.Model.Config;

/// <summary>The look-ups with rules of their own.</summary>
public class RulesTests
{
    static readonly DragonConfig Dragon = new()
    {
        BaseStats = new(1, 1, 100, 1.5f, 0, "a", null, null),
        ProgressPerLevel =
        [
            new() { StatChanges = new(2, 0, 120, 0, 0, "a", "", null), Cost = new() { ["coin"] = 500, ["fruit_1"] = 3 } },
            new() { StatChanges = new(3, 2, 0, 0, 0, "b", null, null) },
            new() { StatChanges = new(0, 0, 0, 0, 0, "a", null, null) },
        ],
    };

    [Theory]
    [InlineData(1, 100, 1)]
    [InlineData(2, 120, 1)]
    [InlineData(3, 120, 2)]
    [InlineData(9, 120, 2)]
    public void A_dragon_keeps_what_a_level_does_not_change(int level, int attack, int stars)
    {
        var stats = Dragon.GetStats(level);
        Assert.Equal((attack, stars, 1.5f), (stats.Attack, stats.Stars, stats.CriticalDamageFactor));
    }

    [Fact]
    public void Dragon_levels_cost_coins_and_items()
    {
        Assert.Equal(500, Dragon.CoinCostOfLevelUpTo(2));
        Assert.Equal([new Price(3, "fruit_1")], Dragon.ItemsCostOfLevelUpTo(2));
        Assert.Equal((0, 0), (Dragon.CoinCostOfLevelUpTo(7), Dragon.ItemsCostOfLevelUpTo(7).Count));
        Assert.Equal((0, 3, null), (Dragon.MinimumLevelForStars(1), Dragon.MinimumLevelForStars(2), Dragon.MinimumLevelForStars(7)));
        Assert.Equal((3, 1), (Dragon.MaximumLevel(), new DragonConfig().MaximumLevel()));
        Assert.Equal(["a", "b", "a"], Dragon.AllSkillConfigIds());
        Assert.Equal(4, Dragon.GetStatsForAllLevels().Count);
    }

    [Theory]
    [InlineData(150, 3, "B")]
    [InlineData(250, 3, "C")]
    [InlineData(250, 11, "B")]
    [InlineData(50, 1, "A")]
    [InlineData(-1, 1, null)]
    public void Points_and_place_decide_the_league(int points, int place, string? league) =>
        Assert.Equal(league, Leagues.GetLeague(points, place)?.Id);

    [Theory]
    [InlineData("A", 0, 99)]
    [InlineData("B", 100, 199)]
    [InlineData("C", 200, -1)]
    [InlineData("D", 0, 0)]
    public void A_league_reaches_up_to_the_next(string id, int min, int max) =>
        Assert.Equal(new LeaguePointsRange(min, max), Leagues.GetPointsRange(id));

    static readonly PvpLeaguesConfig Leagues =
    [
        new() { Id = "A" },
        new() { Id = "B", Requirements = new() { RankingPoints = 100 } },
        new() { Id = "C", Requirements = new() { RankingPoints = 200, RankingPlace = 10 } },
    ];

    [Fact]
    public void Next_league()
    {
        Assert.Equal("B", Leagues.GetNextForId("A")?.Id);
        Assert.Null(Leagues.GetNextForId("C"));
        Assert.Null(Leagues.GetNextForId("D"));
    }

    [Fact]
    public void Upgrade_costs()
    {
        var costs = new UpgradeCostsConfig
        {
            CreatureUpgradeCosts =
                [new() { Ascension = 1, LevelXp = [new() { Level = 1, Experience = 10 }, new() { Level = 2, Experience = 20 }, new() { Level = 3 }] }],
        };

        Assert.Equal((30, 20, 0), (costs.GetUpgradeCostToMaxLevel(1, 1), costs.GetUpgradeCostToMaxLevel(1, 2), costs.GetUpgradeCostToMaxLevel(1, 3)));
    }

    [Theory]
    [InlineData(0, 10, 20)]
    [InlineData(0, 20, null)]
    [InlineData(1, 0, 30)]
    [InlineData(5, 0, 40)]
    public void Slot_extensions(int storage, int capacity, int? next)
    {
        var slots = new HeroesSlotsExtensionConfig
        {
            MainSlots = [new() { MaxSlots = 10 }, new() { MaxSlots = 20 }],
            StorageSlots = [new() { Slots = [new() { MaxSlots = 30 }] }, new() { Slots = [new() { MaxSlots = 40 }] }],
        };
        Assert.Equal(next, slots.GetNextExtension(storage, capacity)?.MaxSlots);
    }

    [Fact]
    public void Awakening_costs()
    {
        var costs = new AwakeningCostConfig { [CreatureRarity.EPIC] = [new() { Size = "SMALL" }, new() { Size = "MEDIUM" }] };
        var hero = new Creature { Rarity = CreatureRarity.EPIC, Color = TileColor.GREEN, Awakening = 2 };

        Assert.Null(costs.GetCostFor(hero));
        Assert.Equal([CurrencyType.STARDUST_GREEN_MEDIUM, CurrencyType.MOONDUST_MEDIUM, CurrencyType.STARDUST_RAINBOW_MEDIUM], costs.GetCurrencyTypesFor(hero));
        Assert.Equal(("stardust_green_medium", "moondust_medium"),
            (costs[CreatureRarity.EPIC][1].GetStarDustName(hero.Color), costs[CreatureRarity.EPIC][1].GetMoonDustName()));
    }

    [Fact]
    public void A_market_of_whose_goods_nobody_would_hear_is_refused()
    {
        Assert.Equal(NotificationType.GUILD_MARKET_REFRESH, Markets.NewsOf(Markets.GUILD_MARKET));
        Assert.Contains("FAIR_REFRESH", Assert.Throws<ArgumentException>(() => Markets.NewsOf("FAIR")).Message, StringComparison.Ordinal);
    }

    [Fact]
    public void Ranks_permit_actions_on_families()
    {
        var rank = new RankInfo { Permissions = ["KICK_MEMBER_GUARD"] };
        Assert.True(rank.HasPermission(GuildAction.KICK_MEMBER, GuildMemberRankFamily.GUARD));
        Assert.False(rank.HasPermission(GuildAction.KICK_MEMBER, GuildMemberRankFamily.SQUAD));
        Assert.False(rank.HasPermission(GuildAction.KICK_MEMBER));
    }

    [Fact]
    public void Currencies()
    {
        Assert.Equal("battle_energy_corvus_codex_2", CurrencyType.BATTLE_ENERGY_CORVUS_INDEX_2.ToItemType());
        Assert.Equal("default_energy", CurrencyType.DEFAULT_ENERGY.ToItemType());
        var currencies = CurrencyTypeExtensions.AllCurrencies.Select(entry => entry.Key).ToList();
        Assert.Equal(114, currencies.Count);
        Assert.Equal((CurrencyType.REROLL_RUNE, CurrencyType.LEGENDARY_EQUIPMENT_CURRENCY), (currencies[0], currencies[^1]));
        Assert.Equal(CurrencyType.APPLE, currencies[8]);
    }

    [Fact]
    public void Neighbours_on_a_map()
    {
        var map = ModelJson.Read<HexMapConfig>("""
            { "Directions": [{ "Q": 1, "R": 0 }, { "Q": 0, "R": 1 }],
              "Tiles": [{ "Name": "a" }, { "Name": "b", "Axial": { "Q": 1 } }, { "Name": "c", "Axial": { "Q": 2 } }] }
            """)!;
        ModelJson.Populate("""{ "Directions": null }""", map);
        Assert.Equal(["b"], map.GetHexTileNeighbours(new Axial(0, 0)).Select(tile => tile.Name));
    }

    [Fact]
    public void Requirements_of_one_kind_are_written_together()
    {
        var mission = new DragonsTavernMissionConfig
        {
            Requirements =
            [
                new TavernMissionColorRequirementConfig([TileColor.RED]),
                new TavernMissionStarsRequirementConfig([3, 4]),
                new TavernMissionColorRequirementConfig([TileColor.BLUE]),
            ],
        };
        var json = ModelJson.Write(mission);
        Assert.Contains("""{"COLOR":["RED","BLUE"],"STARS":["3","4"]}""", json);
        Assert.Equal([3, 4], Assert.IsType<TavernMissionStarsRequirementConfig>(ModelJson.Read<DragonsTavernMissionConfig>(json)!.Requirements[1]).Stars);
    }

    [Fact]
    public void Gear_sets_and_stats()
    {
        StatModifier attack = new() { Statistics = Statistics.ATTACK, ModificationType = ModificationType.ADD };
        var stats = new GearStatsConfig { new() { StatModification = attack } };
        Assert.NotNull(stats.GetStatConfig(attack with { }));
        Assert.Null(stats.GetStatConfig(attack with { ModificationType = ModificationType.FACTOR }));

        var levels = new SkillsLevelsConfig { UpgradeSkills = [new() { Levels = ["a", "b", "c"] }] };
        Assert.Equal(("a", "x"), (levels.GetBaseLevelSkillId("c"), levels.GetBaseLevelSkillId("x")));
        Assert.Equal("b", levels.GetLevelsSkillConfig("a")!.GetSkillIdForLevel(2));
    }
}
