using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Summoning;
using Thornvale.Client.Services.Teams;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Client.Tests.Services;

public class PlayerServicesTests
{
    readonly Gamestate _gamestate = new();
    readonly GameConfig _config = new();

    [Fact]
    public void A_team_that_was_never_saved_begins_as_that_of_the_maps()
    {
        var teams = new PlayerTeamsService(_gamestate, _config, new(_gamestate, new()), new());
        _gamestate.Teams.SetTeams([new() { Name = "HEX_MAP", Heroes = [1, 2, 3, 4, 5], DragonId = 7 },
            new() { Name = "HEX_MAP", IndexPerType = 3, IsUsedLast = true }, new() { Name = "PVP_OFFENSE", DragonId = 3 }]);
        _config.TeamsSelectionConfig.Add(new() { BattleType = BattleType.PVP_OFFENSE, AvailableTeamSlotsAmount = 3 });

        // A dragon without heroes is left over from a team that is gone.
        Assert.Equal([1, 2, 3, 4, 5], teams.GetTeam(BattleType.PVP_OFFENSE).Heroes);
        var third = teams.GetTeamByIndex(BattleType.PVP_OFFENSE, 2);
        Assert.Equal(("PVP_OFFENSE", 2, 7), (third.Name, third.IndexPerType, third.DragonId));
        Assert.Equal(("DUNGEON+map7", 4), (teams.GetTeam(BattleType.DUNGEON, "map7").Name, teams.GetTeam(BattleType.GUILD_WAR, "map7").Heroes.Length));
        teams.UpdateLastUsedTeamIndex(third);
        Assert.Equal((2, 3), (teams.GetLastUsedTeamIdForBattleType(BattleType.PVP_OFFENSE), teams.GetLastUsedTeamIdForBattleType(BattleType.HEX_MAP)));
    }

    [Fact]
    public void Storages_tell_what_is_left_of_them_and_what_comes_next()
    {
        var heroes = new HeroCollectionService(_gamestate, _config, new(), new(), new());
        _gamestate.HeroCollection.StorageCapacity = [115, 20];
        _config.HeroesSlotsExtensionsConfig.MainSlots = [new() { MaxSlots = 110 }, new() { MaxSlots = 120 }];
        Assert.Equal((115, 0, 120), (heroes.GetCapacityLeft(0), heroes.GetCapacity(3), heroes.GetNextCollectionExpandSize(0)));
        Assert.Equal((true, false, true), (heroes.CanExpandStorage(0), heroes.CanExpandStorage(1), heroes.IsStorageFull(3)));
    }

    [Fact]
    public void A_dragon_shows_the_skills_that_it_will_have_one_day()
    {
        _config.DragonsConfig.Add(new()
        {
            DragonConfigId = "ember", BaseStats = new() { Level = 1, Stars = 1, Attack = 100, SkillConfigId = "spark" },
            ProgressPerLevel =
            [
                new() { StatChanges = new() { Level = 2, SkillConfigId = "flame" } }, new() { StatChanges = new() { Level = 3, Stars = 2, PassiveConfigId1 = "scales" } },
            ],
        });
        var dragons = new DragonsService(_gamestate, _config, new());
        string Skills(int level) => string.Join(" ", dragons.BuildDragon("ember", level).SkillsData!.Select(skill => skill.Id + (skill.Unlocked ? "" : "?")));
        Assert.Equal(("spark scales?", "flame scales", "flame scales"), (Skills(1), Skills(3), Skills(9)));
        Assert.Equal(["spark", "flame"], dragons.GetSkillWithUpgradesData("spark", "ember", 1).Select(skill => skill.Id));
        Assert.Equal((true, -1), (dragons.BuildDragon("nobody", 1).Invalid, dragons.GetAllDragons()[0].DragonId));
    }

    [Fact]
    public void A_promotion_makes_scrolls_better_before_the_configuration_does()
    {
        var clock = new ServerClock(TimeProvider.System);
        clock.SetCurrentServerTime(150);
        var boosts = new ScrollsBoostService(_config, _gamestate, clock);
        _config.ScrollsConfig.Add(new()
        {
            ScrollId = "gold", Features = [ScrollFeature.RARITY_BOOST, ScrollFeature.FREE_BLESSING],
            HeroesProbabilities = new() { [CreatureRarity.EPIC] = .1f },
        });
        Assert.Null(boosts.GetActiveBoost());

        _config.ScrollsBoostsConfig.Add(new ScrollsRarityBoostConfig
        {
            Type = ScrollBoostType.RARITY_BOOST, Rarity = CreatureRarity.LEGENDARY, StartTimestamp = 100, EndTimestamp = 200,
        });
        _config.ScrollsBoostsConfig.Add(new ScrollsFreeBlessingBoostConfig { Type = ScrollBoostType.FREE_BLESSING });
        Assert.Equal(ScrollBoostType.FREE_BLESSING, boosts.GetBoostTypeForScroll("gold")); // it has no legends
        _gamestate.ActiveCrmPromotions.Add(new()
        {
            Content = new ScrollsRarityBoostContent
            {
                Type = ScrollBoostType.RARITY_BOOST, Rarity = CreatureRarity.EPIC, EndTimestamp = 190,
            },
        });
        Assert.Equal(ScrollBoostType.RARITY_BOOST, boosts.GetBoostTypeForScroll("gold"));
        clock.SetCurrentServerTime(200);
        Assert.Equal((ScrollBoostType.FREE_BLESSING, ScrollBoostType.UNDEFINED), (boosts.GetActiveBoost()?.Type, boosts.GetBoostTypeForScroll("silver")));
    }

    [Theory]
    [InlineData(0, PitySystemState.INACTIVE)]
    [InlineData(4, PitySystemState.INACTIVE)]
    [InlineData(5, PitySystemState.THRESHOLD)]
    [InlineData(9, PitySystemState.GUARANTEE)]
    public void Bad_luck_with_scrolls_ends(int streak, PitySystemState state)
    {
        _config.ScrollsConfig.Add(new() { ScrollId = "gold", Pity = new() { Threshold = 5, Guarantee = 10 } });
        _config.ScrollsConfig.Add(new() { ScrollId = "event", Pity = new() { Id = "gold" } });
        _gamestate.PitySystem.UnluckyScrollsStreak["gold"] = streak;
        Assert.Equal(state, Scrolls().GetPitySystemState("event"));
    }

    [Fact]
    public void A_boosted_rarity_takes_its_chance_from_the_lowest_one()
    {
        _config.ScrollsConfig.Add(new()
        {
            ScrollId = "gold", Features = [ScrollFeature.RARITY_BOOST],
            HeroesProbabilities = new()
            {
                [CreatureRarity.COMMON] = .5f, [CreatureRarity.UNCOMMON] = .3f, [CreatureRarity.RARE] = .15f,
                [CreatureRarity.EPIC] = .045f, [CreatureRarity.LEGENDARY] = .005f,
            },
        });
        var chances = Scrolls().GetHeroesProbabilities("gold", new() { Type = ScrollBoostType.RARITY_BOOST, Rarity = CreatureRarity.LEGENDARY, Multiplier = 2 });
        Assert.Equal((.495f, .3f, .01f), (chances[CreatureRarity.COMMON], chances[CreatureRarity.UNCOMMON], chances[CreatureRarity.LEGENDARY]));
        Assert.Equal(CreatureRarity.LEGENDARY, Scrolls().GetHighestRarityOnScroll("gold"));
    }

    ScrollsService Scrolls() => new(_config, _gamestate, null!, new(_config, _gamestate, new()), new(_gamestate), null!, new(), new(), new(), new());
}
