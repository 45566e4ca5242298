using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Server.Maps;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;
using Thornvale.Server.World;
using static Thornvale.Core.Model.State.Difficulty;
using Field = Thornvale.Core.Model.Config.HexMapTileConfig.FieldType;

namespace Thornvale.Server.Tests.Maps;

/// <summary>A new player goes through the real world.</summary>
public class MapProgressTests : IDisposable
{
    const string Home = "silverhorn";
    static readonly SampleWorld World = SampleWorld.Load();

    readonly TestPlayer _test = new();
    readonly MapProgress _progress;
    readonly PlayerRequest _player;

    public MapProgressTests() => (_progress, _player) = (_test.Get<MapProgress>(), _test.Request());

    public void Dispose() => _test.Dispose();

    [Fact]
    public void The_way_through_a_region_opens_battle_by_battle_and_leads_into_the_next()
    {
        Assert.Equal(["silverhorn_1"], Ways(Home));
        Refused(() => _progress.Visit(_player, Home, NORMAL, "silverhorn_5_1"));
        Assert.True(Win(Home, 1));
        Assert.Contains("silverhorn_5_1", Ways(Home));

        WinAll(Home);
        Assert.All(World.Config.HexMapsConfig.GetHexMapConfig(Home)!.Tiles.Where(tile => tile.Type != Field.Impassable),
            tile => Assert.Contains(tile.Name, Ways(Home)));
        Assert.Equal(21, _player.State.NormalRegions.GetRegion(Home)!.CompletedGrades);
        Assert.Equal(["naporia_1"], Ways("naporia"));
        Refused(() => _progress.Enter(_player, "sands_of_audun", NORMAL));
    }

    [Fact]
    public void What_lies_on_the_way_is_found_once()
    {
        Win(Home, 1);
        Win(Home, 2);
        var coins = Coins();
        Assert.Equal(1, _progress.Visit(_player, Home, NORMAL, "silverhorn_6_2").GetGradeCompletion("silverhorn_6_2"));
        _progress.Visit(_player, Home, NORMAL, "silverhorn_1");
        Assert.Equal("silverhorn_6_2", _progress.Visit(_player, Home, NORMAL, "silverhorn_6_2").LastHex);
        Assert.Equal(coins + 500, Coins());

        WinAll(Home);
        _progress.Visit(_player, Home, NORMAL, "greenhorn_intro_to_quests");
        Assert.Equal([ContentType.QUEST, ContentType.DRAGONS], _player.State.OnBoardProgress.UnlockedContents);
        Assert.Equal([ContentType.QUEST, ContentType.DRAGONS], Notices<NewContentNotificationDetails>().Select(notice => notice.ContentType));

        int Coins() => _player.State.GameItems.GetAmount("coin");
    }

    [Fact]
    public void A_later_victory_only_betters_stars_and_time()
    {
        Assert.True(Win(Home, 1, stars: 2, seconds: 100));
        Assert.False(Win(Home, 1, stars: 1, seconds: 120));
        Assert.Equal((2, 100), Best());
        Assert.Empty(Notices<NewTimeRecordNotificationDetails>());
        Assert.False(Win(Home, 1, stars: 3, seconds: 80));
        Assert.False(Win(Home, 1, stars: 3, seconds: 70));
        Assert.Equal((3, 70), Best());
        Assert.Equal("silverhorn_1", Assert.Single(Notices<NewTimeRecordNotificationDetails>()).HexTileId);

        (int, int) Best() => _progress.Look(_player, Home, NORMAL).GetTileState("silverhorn_1") is { } tile ? (tile.GradeCompletion, tile.SavedTime) : default;
    }

    [Fact]
    public void A_chest_opens_once_and_for_its_stars()
    {
        Refused(() => _progress.OpenChest(_player, Home, NORMAL, 7));
        WinAll(Home);
        Assert.True(IsMarked());
        var (state, prizes) = _progress.OpenChest(_player, Home, NORMAL, 7);
        Assert.True(state.GetTierRewardState(7));
        Assert.Equal([("gold", 25), ("coin", 150)], prizes.Select(prize => (prize.Name, prize.Amount)));
        Refused(() => _progress.OpenChest(_player, Home, NORMAL, 7));
        Refused(() => _progress.OpenChest(_player, Home, NORMAL, 8));
        _progress.OpenChest(_player, Home, NORMAL, 14);
        Assert.True(IsMarked());
        _progress.OpenChest(_player, Home, NORMAL, 21);
        Assert.False(IsMarked());

        bool IsMarked()
        {
            new StarChests().Count(_player);
            return Notices<StarRewardNotificationDetails>() is [{ RegionId: Home }];
        }
    }

    [Fact]
    public void The_end_of_the_campaign_opens_the_next_difficulty_with_a_region_to_play()
    {
        foreach (var region in World.Config.RegionsMapConfig.Take(12)) WinAll(region.MapId);
        Assert.Contains(HARD, _player.State.Commander.UnlockedDifficulties);
        Assert.Contains(ContentType.DIFFICULTY_HARD, _player.State.OnBoardProgress.UnlockedContents);
        Assert.Equal([NORMAL, HARD], _progress.Look(_player, Home, HARD).UnlockedDifficulties);
        Refused(() => _progress.Enter(_player, "naporia", HARD));
    }

    [Fact]
    public void What_the_player_has_done_opens_maps_that_come_later()
    {
        WinAll(Home);
        var portal = World.Config.HexMapsConfig.GetHexMapConfig("whiteleaf_forest")!.Tiles.Find(tile => tile.Tags.Contains(TileTags.UnlockDungeon1))!;
        _player.Remember<PlayerMaps>().Maps["whiteleaf_forest_NORMAL"] = new() { Deeds = { [portal.Name] = new(1) } };
        _player.ChangeRegions(NORMAL).SetRegions([.. _player.State.NormalRegions.Where(region => region.Config == Home)]);
        new NewRegions().Renew(_player);
        Assert.Equal([Home, "naporia", "ashen_woods"], _player.State.NormalRegions.Where(region => region.Unlocked).Select(region => region.Config));
    }

    [Fact]
    public void A_road_leads_on_without_a_step_onto_it()
    {
        var map = World.Config.HexMapsConfig.GetHexMapConfig("tenebrus")!;
        var battles = BattleTiles(map.Id);
        var well = map.Tiles.Find(tile => tile.Details.Exists(detail => detail.Sprite == "map_well"))!;
        Assert.False(new PlayerMap { Deeds = { [battles[2]] = new(3) } }.CanSee(map, well));
        var way = new PlayerMap { LastHex = battles[4], Deeds = { [battles[4]] = new(3) } };
        Assert.True(way.CanSee(map, well) && way.CanReach(map, well));
    }

    bool Win(string map, int battle, int stars = 3, int seconds = 60) => _progress.Win(_player, map, NORMAL, BattleTiles(map)[battle - 1], stars, seconds);

    /// <summary>Each battle as soon as it is in sight.</summary>
    void WinAll(string map)
    {
        foreach (var tile in BattleTiles(map))
        {
            foreach (var place in Ways(map).Except(BattleTiles(map))) _progress.Visit(_player, map, NORMAL, place);
            Assert.Equal(tile, _progress.Visit(_player, map, NORMAL, tile).LastHex);
            _progress.Win(_player, map, NORMAL, tile, stars: 3, seconds: 60);
        }
        foreach (var place in Ways(map)) _progress.Visit(_player, map, NORMAL, place);
    }

    static string[] BattleTiles(string map) =>
        [.. World.Config.HexMapsConfig.GetHexMapConfig(map)!.Tiles.Where(tile => tile.Type == Field.Battle).OrderBy(tile => tile.ActionId).Select(tile => tile.Name)];

    /// <summary>The places that the player sees and may enter.</summary>
    List<string> Ways(string map)
    {
        var state = _progress.Look(_player, map, NORMAL);
        return [.. World.Config.HexMapsConfig.GetHexMapConfig(map)!.Tiles.Where(tile => tile.Type != Field.Impassable).Select(tile => tile.Name)
            .Where(name => state.GetStatus(name) == HexMapState.FieldStatus.VISIBLE)];
    }

    T[] Notices<T>() where T : InGameNotificationDetails => [.. _player.State.NotificationCollection.AllItems.Select(notice => notice.Details).OfType<T>()];

    static void Refused(Action action) => Assert.Throws<RequestRefused>(action);
}
