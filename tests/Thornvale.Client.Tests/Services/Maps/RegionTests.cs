using Thornvale.Client.Services.Maps;
using static Thornvale.Core.Model.State.Difficulty;

namespace Thornvale.Client.Tests.Services.Maps;

public class RegionTests
{
    readonly Gamestate _gamestate = new();
    readonly GameConfig _config = new();
    readonly DifficultyService _difficulties;
    readonly RegionService _regions;

    public RegionTests()
    {
        _difficulties = new(_gamestate);
        _regions = new(_gamestate, _config, _difficulties, new(), new());
        foreach (var (map, tag) in new[] { ("whiteleaf_forest", "UnlockDungeon1"), ("the_forsaken_expanse", "UnlockQuest"), ("caldbeck_waste", "none") })
            _config.HexMapsConfig.HexMaps.Add(new() { Id = map, Tiles = [new() { Name = "first" }, new() { Name = "gate", Tags = [tag] }] });
    }

    [Theory]
    [InlineData("ashen_woods", NORMAL, "whiteleaf_forest", NORMAL, "gate")]
    [InlineData("ashen_woods", HARD, "the_forsaken_expanse", NORMAL, "")] // the difficulty opens first
    [InlineData("naporia", BRUTAL, "the_forsaken_expanse", HARD, "")]
    [InlineData("moondust", NORMAL, "caldbeck_waste", UNDEFINED, "")] // nobody has the tag
    [InlineData("naporia", NORMAL, null, UNDEFINED, "")]
    [InlineData("witch_rift", NORMAL, null, UNDEFINED, "")] // its map is missing
    public void A_closed_map_names_the_battle_that_opens_it(string map, Difficulty difficulty, string? opener, Difficulty openerDifficulty, string tile)
    {
        Assert.Equal(opener != null, _regions.TryGetUnlockHex(map, difficulty, out var unlock));
        Assert.Equal((opener ?? "", openerDifficulty, tile), unlock);
    }

    [Fact]
    public void A_region_is_open_when_its_difficulty_is_open_too()
    {
        _gamestate.HardRegions.SetRegions([new() { Config = "silverhorn", Unlocked = true }, new() { Config = "naporia" }]);
        Assert.False(_regions.IsUnlocked("silverhorn", HARD));
        _difficulties.SetUnlock([HARD, HARD], reinitialize: true);
        Assert.True(_regions.IsUnlocked("silverhorn", HARD));
        Assert.False(_regions.IsUnlocked("naporia", HARD));
        Assert.False(_regions.IsUnlocked("silverhorn", NORMAL));
    }

    [Fact]
    public void The_chosen_difficulty_is_kept_with_the_player()
    {
        var heard = new List<string>();
        var saved = 0;
        _difficulties.OnDifficultyChange += () => heard.Add("chosen");
        _difficulties.OnDifficultyListChange += () => heard.Add("list");
        _gamestate.GameProperties.PropertiesChanged += _ => saved++;

        _difficulties.SetUnlock([], reinitialize: false);
        Assert.Equal(["chosen", "list"], heard);
        Assert.Equal([true, false, false, false], _difficulties.UnlockLevels.Values);
        _difficulties.SetUnlock([INFERNO], reinitialize: false);
        Assert.Equal(["chosen", "list", "list"], heard);

        _difficulties.ChangeDifficulty(NORMAL);
        Assert.Equal(0, saved); // it has been normal all the time
        _difficulties.ChangeDifficulty(INFERNO);
        Assert.Equal(1, saved);
        var later = new DifficultyService(_gamestate);
        later.SetUnlock([INFERNO], reinitialize: true);
        Assert.Equal(INFERNO, later.CurrentDificulty);
        Assert.Equal("INFERNO", _gamestate.GameProperties.GetString("currentDiffculty"));
    }
}
