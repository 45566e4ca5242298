using Thornvale.Client.Contracts.Arena;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Services.Maps;
using Thornvale.Core.Net;
using Thornvale.Maps.Dungeons;
using Thornvale.Maps.HexMaps;
using Thornvale.Maps.HexMaps.Stars;
using Thornvale.Maps.Lobby;
using Thornvale.Maps.Regions;
using Thornvale.Server.Maps;

namespace Thornvale.Maps.Tests;

/// <summary>A new player clicks his way through the vale.</summary>
public sealed class CampaignTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public CampaignTests() => _game.Run(1); // the tiles of the lobby rise

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Each_way_on_the_lobbys_map_leads_to_a_feature()
    {
        var lobby = _game.App.Get<LobbyHexMap>();
        Assert.All(lobby.GetLobbyMapConfig().Tiles.Where(tile => tile.Type.Length > 0), tile => Assert.NotNull(lobby.FindTile(tile.Type)));
    }

    [Fact]
    public void The_way_leads_from_the_lobby_through_the_first_region_into_the_next()
    {
        _game.Choose("Campaign");
        _game.Choose("Fernmarch");
        Assert.Contains("Fight", _game.Texts()); // a newcomer need not search for the first battle
        foreach (var tile in _game.Battles("silverhorn"))
        {
            if (tile == "silverhorn_5_3")
            {
                _game.ChooseTile("silverhorn_6_2"); // coins lie on the way
                Assert.Contains(_game.Shown<PrizeItem>(), find => find.Object.GetAllInChildren<Text>().Any(text => text.Value.Contains("500", StringComparison.Ordinal)));
            }
            if (tile == "silverhorn_5_4") _game.ChooseTile("greenhorn_empty_1");
            _game.ChooseTile(tile);
            Assert.Contains("Fight", _game.Texts());
            _game.Win("silverhorn", tile);
            _game.ChooseTile(tile);
        }
        Assert.Contains("21/21", _game.Texts());

        _game.ChooseTile("silverhorn_gate_79");
        _game.Choose("Go there");
        _game.Choose("Skip"); // the story
        _game.Run(4); // Saltmere opens before the player's eyes
        Assert.Contains("A warm coast. What swims here bites, and what does not swim drums.", _game.Texts());
        _game.Choose("Enter");
        _game.ChooseTile("naporia_1");
        Assert.Contains("Low Water", _game.Texts());
    }

    /// <summary>On a slow line each request costs time.</summary>
    [Fact]
    public void Who_enters_a_region_asks_for_nothing_twice()
    {
        var asked = new List<string>();
        _game.App.Get<NetworkLog>().RequestSent += (route, _) => asked.Add(route);
        _game.Choose("Campaign");
        _game.Choose("Fernmarch");
        _game.Run(2);
        Assert.Contains("hexmap/GetState", asked);
        Assert.Distinct(asked);
    }

    [Fact]
    public void Nobody_has_to_wait_until_a_region_has_opened()
    {
        _game.OnServer(player => player.Change(s => s.NormalRegions).GetRegion("naporia")!.Unlocked = true);
        _game.Hear();
        _game.Choose("Campaign");
        Assert.True(_game.App.Get<RegionMapPanel>().UnlockingInProgress);
        _game.Choose("Vale");
        _game.Run(4);
        Assert.Null(_game.Windows.TopModel);
    }

    [Fact]
    public void A_region_opens_also_for_whoever_has_not_waited_until_it_had_shown_itself()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenRegionMap(new() { CenterOnRegion = "naporia" }));
        _game.Run(1);
        _game.Choose("Fernmarch");
        _game.OnServer(player => player.Change(s => s.NormalRegions).GetRegion("naporia")!.Unlocked = true);
        _game.Hear();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(ApplicationFeatures.REGION_MAP).Forget()); // as after a story
        _game.Until(() => _game.Texts().Contains("Enter"), limit: 10);
    }

    [Theory]
    [InlineData(ApplicationFeatures.LOBBY)]
    [InlineData(ApplicationFeatures.REGION_MAP)]
    public void What_has_opened_elsewhere_opens_when_the_player_comes_back(string screen)
    {
        _game.Choose("Campaign");
        _game.Choose("Fernmarch");
        _game.OnServer(player => player.Open(ContentType.DUNGEONS));
        _game.Hear();
        var navigation = _game.App.Get<NavigationManager>();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(screen).Forget());
        _game.Until(() => navigation.CurrentElementName == screen && !navigation.InTransition);
        Assert.False(IsOpen());
        _game.Run(2);
        Assert.True(IsOpen());

        bool IsOpen() => screen == ApplicationFeatures.LOBBY
            ? _game.Shown<LobbyTileComponent>().Where(tile => tile.Tile?.Way == RegionMapModule.Dungeons)
                .All(tile => tile.Object.GetAllInChildren<Image>().All(image => !image.Grey))
            : !_game.Shown<SideIcon>().Single(icon => icon.LabelIds == "dungeons.icon.label").Off;
    }

    [Fact]
    public void A_place_that_opens_something_introduces_it_once()
    {
        foreach (var tile in _game.Battles("silverhorn")) _game.Win("silverhorn", tile);
        _game.Choose("Campaign");
        _game.Choose("Fernmarch");
        _game.ChooseTile("greenhorn_intro_to_quests");
        Assert.Contains("Let's see!", _game.Texts());
        _game.Run(.5);
        _game.Do(() => _game.Windows.Pop().Forget());
        _game.Run(1);
        _game.ChooseTile("silverhorn_1");
        _game.ChooseTile("greenhorn_intro_to_quests");
        Assert.Null(_game.Windows.TopModel);
        Assert.Contains("Read it", _game.Texts());
        _game.ChooseTile("silverhorn_cave_68");
        Assert.Contains("They hatch, they eat, and then they fly with you. Mostly they eat.", _game.Texts());
    }

    [Fact]
    public void A_portal_introduces_the_rift_behind_it_and_leads_there()
    {
        const string region = "delamere_willderness";
        _game.OnServer(player => player.OpenRegion(region, Difficulty.NORMAL));
        foreach (var tile in _game.Battles(region)) _game.Win(region, tile);
        _game.Hear();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHexMap(new(region, Difficulty.NORMAL)));
        _game.Run(3);
        _game.ChooseTile(_game.App.Get<GameConfig>().HexMapsConfig.GetHexMapConfig(region)!.Tiles.First(tile => tile.Tags.Contains(TileTags.UnlockDungeon2)).Name);
        Assert.Contains("Nobody prays here any more. What still listens keeps wisdom in small bottles, for your heroes to drink.", _game.Texts());
        _game.Choose("Let's see!");
        _game.Run(3);
        Assert.Equal("profaned_grove", _game.App.Get<HexMapPanel>().HexMapState!.Id);
    }

    [Fact]
    public void Stars_open_chests_and_the_last_one_is_celebrated()
    {
        foreach (var tile in _game.Battles("silverhorn")) _game.Win("silverhorn", tile);
        _game.Choose("Campaign");
        _game.Choose("Fernmarch");
        var gems = Gems();
        Assert.NotNull(Assert.Single(_game.Shown<TutorialHand>()).Object.GetInParents<StarsRewardsPanelPresenter>());
        Open(0);
        Open(1);
        Assert.Equal(gems + 75, Gems());
        Assert.Null(_game.Windows.TopModel);
        Open(2);
        Assert.NotNull(_game.Windows.TopModel);
        Assert.Equal(gems + 150, Gems());

        void Open(int chest)
        {
            _game.Game.Input.Click(_game.Shown<TierRewardPresenter>().ElementAt(chest).Object);
            _game.Run(2);
        }

        int Gems() => _game.App.Get<Gamestate>().GameItems.GetAmount("gold");
    }

    [Fact]
    public void Whoever_comes_too_early_for_a_chest_learns_where_he_wins_the_stars_that_it_takes()
    {
        foreach (var tile in _game.Battles("silverhorn").Take(2)) _game.Win("silverhorn", tile);
        _game.Hear();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHexMap(new("silverhorn", Difficulty.NORMAL) { PointsAtChest = true }));
        _game.Until(() => _game.Texts().Contains("The chest takes 1 more star"));
        PointsOnTheMap();
        _game.Game.Input.Click(_game.Shown<TierRewardPresenter>().First().Object);
        _game.Run(2);
        Assert.Contains("The chest takes 1 more star", _game.Texts());
        _game.Do(() => _game.Windows.Pop().Forget());
        _game.Run(1);
        PointsOnTheMap();
        ComeBack();
        _game.Until(() => _game.Texts().Contains("The chest takes 1 more star"));
        _game.Win("silverhorn", _game.Battles("silverhorn")[2]);
        ComeBack();
        _game.Until(() => _game.App.Get<HexMapPanel>().StarsRewardsPanel.PointsAtChest);
        Assert.DoesNotContain("The chest takes 1 more star", _game.Texts());

        void ComeBack() // as from a battle
        {
            _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenRegionMap());
            _game.Run(2);
            _game.Do(_game.Game.Input.GoBack);
        }

        void PointsOnTheMap()
        {
            Assert.NotNull(Assert.Single(_game.Shown<TutorialHand>()).Object.GetInParents<HexMapPresenter2>());
            Assert.Equal("silverhorn_6_2", _game.App.Get<HexMapPanel>().NextStop?.Name); // the third battle lies behind it
        }
    }

    [Fact]
    public void Whoever_comes_for_a_battle_that_is_still_closed_sees_the_one_before_it()
    {
        _game.OnServer(player => player.OpenRegion("naporia", Difficulty.NORMAL));
        _game.Hear();
        var battles = _game.Battles("naporia");
        _game.Win("naporia", battles[0]);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHexMap(new("naporia", Difficulty.NORMAL, battles[2])));
        _game.Until(() => _game.Texts().Contains("The way there is still closed. The hand shows what comes first."));
        Assert.Single(_game.Shown<TutorialHand>());
        Assert.Equal(battles[1], _game.App.Get<HexMapPanel>().NextStop?.Name);

        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenRegionMap());
        _game.Run(4);
        _game.Win("naporia", battles[1]); // which opens it
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHexMap(new("naporia", Difficulty.NORMAL, battles[2])));
        _game.Run(4);
        Assert.Equal(battles[2], _game.App.Get<HexMapPanel>().ActiveHexName);
        Assert.DoesNotContain("The way there is still closed. The hand shows what comes first.", _game.Texts());
    }

    [Fact]
    public void Whoever_comes_from_another_region_sees_what_he_has_won_since()
    {
        var battles = _game.Battles("naporia");
        _game.OnServer(player => player.OpenRegion("naporia", Difficulty.NORMAL));
        foreach (var tile in battles.Take(2)) _game.Win("naporia", tile);
        _game.Hear();
        Open(new("naporia", Difficulty.NORMAL));
        Open(new("silverhorn", Difficulty.NORMAL));
        _game.Win("naporia", battles[2]);
        Open(new("naporia", Difficulty.NORMAL, battles[3]) { PointsAtChest = true });
        Assert.DoesNotContain(_game.Texts(), text => text.StartsWith("The chest takes", StringComparison.Ordinal));
        Assert.DoesNotContain("The way there is still closed. The hand shows what comes first.", _game.Texts());
        Assert.True(_game.App.Get<HexMapPanel>().StarsRewardsPanel.PointsAtChest);
        Assert.Equal(battles[3], _game.App.Get<HexMapPanel>().ActiveHexName);

        void Open(HexSceneParameters region)
        {
            _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHexMap(region));
            _game.Run(2);
        }
    }

    [Fact]
    public void Whoever_has_gone_back_from_the_list_of_battles_to_the_map_finds_the_map_again()
    {
        _game.OnServer(player => player.Open([TileTags.UnlockDungeon1]));
        foreach (var tile in _game.Battles("ashen_woods")) _game.Win("ashen_woods", tile);
        _game.Hear();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHexMap(new("ashen_woods", Difficulty.NORMAL)));
        _game.Run(3);
        var view = _game.App.Get<HexSceneTopView>();
        foreach (var chosen in (HexSceneTopView.ViewType[])[HexSceneTopView.ViewType.GRIND, HexSceneTopView.ViewType.MAP])
        {
            _game.Do(() => view.SwitchViewAction(chosen));
            _game.Run(1);
            _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenRegionMap());
            _game.Run(2);
            _game.Do(_game.Game.Input.GoBack);
            _game.Run(2);
            Assert.Equal(chosen, view.CurrentView);
        }

        // The list shows the battle from which he comes. His flag stays on the map.
        _game.Do(() => view.SwitchViewAction(HexSceneTopView.ViewType.GRIND));
        _game.Run(1);
        var flag = view.HexMapState!.LastHex;
        var last = view.GrindPanel.Items[^1];
        var name = _game.App.Get<LocalizationManager>().GetText(LocalizationHelper.HexMapTileName(last.Tile.Name));
        Assert.DoesNotContain(name, _game.Texts());
        _game.Do(() => view.GrindPanel.EngageAction(last));
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: not ApplicationFeatures.HEX_MAP, InTransition: false });
        _game.Run(2);
        _game.Do(_game.Game.Input.GoBack);
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.HEX_MAP, InTransition: false });
        _game.Run(2);
        Assert.Contains(name, _game.Texts());
        Assert.Equal(flag, view.HexMapState!.LastHex);
    }

    [Fact]
    public void An_enemy_is_told_of_where_the_player_has_asked()
    {
        _game.Choose("Campaign");
        _game.Choose("Fernmarch");
        _game.Game.Input.Click(_game.Shown<EnemyIcon>().First().Object);
        _game.Click("Fight"); // too late: he would read of him there
        _game.Run(2);
        Assert.IsType<CreatureWindow>(_game.Windows.TopModel);
        Assert.Equal(ApplicationFeatures.HEX_MAP, _game.App.Get<NavigationManager>().CurrentElementName);
    }

    [Fact]
    public void A_hand_leads_on_and_the_bar_of_stars_stays_folded()
    {
        _game.Win("silverhorn", "silverhorn_1");
        _game.Choose("Campaign");
        _game.Choose("Fernmarch");
        Assert.Single(_game.Shown<TutorialHand>());
        _game.ChooseTile("silverhorn_5_1");
        Assert.Empty(_game.Shown<TutorialHand>()); // he is there
        _game.Choose("3/21");
        Assert.True(Home().BarCollapsed);
        _game.Choose("3/21");
        Assert.False(Home().BarCollapsed);

        Region Home() => _game.App.Get<Gamestate>().NormalRegions.GetRegion("silverhorn")!;
    }

    [Fact]
    public void A_first_victory_leads_to_the_next_battle()
    {
        _game.Choose("Campaign");
        _game.Choose("Fernmarch");
        Win("silverhorn_1");
        Assert.Contains("The Ford", _game.Texts());
        Win("silverhorn_5_1"); // coins lie behind it: the player takes them himself
        Assert.DoesNotContain("Fight", _game.Texts());
        _game.ChooseTile("silverhorn_1");
        Win("silverhorn_1");
        Assert.Contains("The Toll Gate", _game.Texts());

        void Win(string tile)
        {
            _game.Win("silverhorn", tile);
            _game.Do(() => _game.App.Get<HexMapService>().RefreshHexMapState(new("silverhorn", Difficulty.NORMAL)).Forget());
            _game.Run(1);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_comes_from_a_battle_is_offered_it_again_only_if_he_has_lost(bool wins)
    {
        _game.Choose("Campaign");
        _game.Choose("Fernmarch");
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenRegionMap());
        _game.Run(2);
        if (wins) _game.Win("silverhorn", "silverhorn_1");
        _game.Hear();
        var (map, offered) = (_game.App.Get<HexMapPanel>(), new List<string>());
        map.OnChange += () => offered.Add(map.Details?.Tile.Name ?? "");
        _game.Do(_game.Game.Input.GoBack);
        _game.Run(2);
        Assert.Equal(wins ? ["", "silverhorn_5_1"] : ["silverhorn_1"], offered.Distinct());
    }

    [Fact]
    public void The_last_victory_leads_to_the_end_of_the_road()
    {
        const string region = "the_forsaken_expanse";
        _game.OnServer(player => player.OpenRegion(region, Difficulty.NORMAL));
        var battles = _game.Battles(region);
        foreach (var tile in battles.SkipLast(1)) _game.Win(region, tile);
        _game.Hear();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHexMap(new(region, Difficulty.NORMAL, battles[^1])));
        _game.Run(3);
        _game.Win(region, battles[^1]);
        _game.Do(() => _game.App.Get<HexMapService>().RefreshHexMapState(new(region, Difficulty.NORMAL)).Forget());
        _game.Run(1);
        Assert.Contains("The End of the Road", _game.Texts());
    }

    [Fact]
    public void A_closed_rift_opens_for_gems_only()
    {
        _game.OnServer(player =>
        {
            player.Open([TileTags.UnlockAwakening]);
            player.Change(s => s.GameItems).Add("gold", -1);
        });
        _game.Hear();
        var rift = _game.App.Get<Gamestate>().NormalRegions.First(region => region.Unlocked && !region.IsOpened(_game.App.Get<IServerClock>().CurrentServerTime));
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenDungeonMap());
        _game.Run(2);
        _game.Do(() => _game.App.Get<DungeonMapPanel>().SelectRegion(rift.Config).Forget());
        _game.Run(1);
        _game.Choose("Open now");
        Assert.Contains("Missing: 1", _game.Texts());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_rift_that_was_paid_for_opens_before_the_players_eyes_and_stays_open(bool wasThere)
    {
        var rift = "";
        _game.OnServer(player =>
        {
            player.Open([TileTags.UnlockAwakening]);
            player.Change(s => s.GameItems).Add("gold", 1000);
            var region = player.State.NormalRegions.First(region => region.Unlocked && !region.IsOpened(player.Now));
            (rift, region.Visited) = (region.Config, wasThere);
        });
        _game.Hear();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenDungeonMap());
        _game.Run(2);
        _game.Do(() => _game.App.Get<DungeonMapPanel>().SelectRegion(rift).Forget());
        _game.Run(1);
        _game.Click("Open now");
        _game.Do(_game.Game.Input.GoBack); // too late: he pays
        _game.Until(() => _game.Texts().Any(words => words.EndsWith("Rift is open.", StringComparison.Ordinal)));
        Assert.True(IsClosed());
        _game.Run(3);
        Assert.False(IsClosed());
        _game.Hear();
        Assert.False(IsClosed());

        bool IsClosed() => _game.Shown<DungeonIcon>().Single(icon => icon.HexMapId == rift).Object.GetAllInChildren<Plaque>().First().Off;
    }

    [Fact]
    public void Red_dots_lead_from_the_bar_to_a_chest_in_a_rift_that_has_closed()
    {
        var rift = "";
        _game.OnServer(player =>
        {
            player.Open([TileTags.UnlockDungeon1, TileTags.UnlockAwakening]);
            rift = player.State.NormalRegions.First(region => region.Unlocked && !region.IsOpened(player.Now)).Config;
            var map = player.Config.HexMapsConfig.GetHexMapConfig(rift)!;
            foreach (var tile in map.Tiles) new MapProgress.Entered(player, map, Difficulty.NORMAL).Change().Deeds[tile.Name] = new(Stars: 3);
        });
        _game.Hear();
        Assert.True(_game.App.Get<BottomBar>().GetButtonState(BottomBar.Button.LOBBY)!.Notification);
        Assert.Equal([RegionMapModule.Dungeons],
            _game.App.Get<ApplicationFeaturesMap>().Tiles.Where(tile => _game.App.Get<LobbyHexMap>().GetButtonState(tile).Notification).Select(tile => tile.Way));
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenDungeonMap());
        _game.Run(2);
        _game.Do(() => _game.App.Get<DungeonMapPanel>().SelectRegion(rift).Forget());
        _game.Until(() => _game.App.Get<NavigationManager>().CurrentElementName == ApplicationFeatures.HEX_MAP);
    }

    [Fact]
    public void A_new_difficulty_is_announced_once_and_shows_the_vale_anew()
    {
        _game.OnServer(player => player.Open(Difficulty.HARD));
        _game.Hear();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenDungeonMap());
        _game.Run(2);
        Assert.Null(_game.Windows.TopModel); // nobody chooses a difficulty there
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenLobby());
        _game.Run(2);
        _game.Choose("Campaign");
        Assert.Contains("Once more, but harder", _game.Texts());
        _game.Choose("Let's see!");
        _game.Run(4); // the first region opens again
        Assert.Contains("Hard", _game.Texts());
        _game.Choose("Enter");
        Assert.Contains("0/21", _game.Texts());
        _game.Choose("Back");
        Assert.Null(_game.Windows.TopModel);
    }

    [Fact]
    public void Nobody_clicks_on_the_old_map_while_a_region_changes_its_difficulty()
    {
        _game.OnServer(player => player.Open(Difficulty.HARD));
        _game.Hear();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHexMap(new("silverhorn", Difficulty.NORMAL)));
        _game.Run(3);
        _game.Lag = 1;
        _game.Do(() => _game.App.Get<HexSceneTopView>().ChangeDifficultyAction(Difficulty.HARD));
        _game.Run(.5);
        _game.Click("Stars");
        _game.Run(3);
        Assert.Null(_game.Windows.TopModel);
        Assert.Equal(Difficulty.HARD, _game.App.Get<HexMapPanel>().HexMapState!.Difficulty);
    }

    [Fact]
    public void Closed_places_say_why_nobody_goes_there()
    {
        _game.Choose("Dungeons");
        Assert.Contains("A portal in Whiteleaf leads there.", _game.Texts());
        _game.Choose("Show me");
        _game.Until(() => _game.Texts().Contains("It is here: Whiteleaf"));
        _game.Choose("Guild");
        _game.Choose("Show me"); // on the map that is there already
        _game.Until(() => _game.Texts().Contains("It is here: The Sands of Ushet"));
        _game.Run(4);
        _game.Choose("Saltmere");
        Assert.Contains("Win the last battle of the region before it.", _game.Texts());
        _game.Do(() => _game.Windows.Pop().Forget());
        _game.Run(1);
        _game.Choose("Fernmarch");
        _game.ChooseTile("silverhorn_5_1", seconds: .3);
        Assert.Contains("No way leads there yet", _game.Texts());
    }

    [Fact]
    public void Whoever_wants_to_a_closed_feature_is_led_to_the_place_that_opens_it()
    {
        _game.OnServer(player =>
        {
            foreach (var region in player.Config.RegionsMapConfig) player.OpenRegion(region.MapId, Difficulty.NORMAL);
        });
        _game.Hear();
        var features = _game.App.Get<FeaturesManager>();
        foreach (var (feature, parameters) in new (string, object?)[]
        {
            (ApplicationFeatures.MISSIONS, null), (ApplicationFeatures.DRAGONS, null), (ApplicationFeatures.MARKET, null), (ApplicationFeatures.PVP, null),
            (ApplicationFeatures.PVP, new PvpSceneParameters { TabId = 5 }), (ApplicationFeatures.ARENA, null), (ApplicationFeatures.GUILDS, null),
        })
        {
            Assert.False(features.IsFeatureUnlocked(feature, parameters));
            Assert.True(features.TryFallbackFeature(feature, parameters, out var way));
            var place = Assert.IsType<HexSceneParameters>(way.Parameters);
            var tile = _game.App.Get<GameConfig>().HexMapsConfig.GetHexMapConfig(place.MapId)!.GetHexTileConfig(place.ActiveHex)!;
            _game.OnServer(player => player.Open(tile.Tags));
            _game.Hear();
            Assert.True(features.IsFeatureUnlocked(feature, parameters));
        }
    }

    [Fact]
    public void An_explanation_goes_with_its_screen()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHexMap(new("silverhorn", Difficulty.NORMAL) { ViewType = HexSceneParameters.Mode.GRIND }));
        _game.Run(3);
        _game.Game.Input.Click(_game.Shown<HexSceneTopViewPresenter>().Single().Object.GetAllInChildren<ColoredIcon>().Last().Object); // a set that drops there
        _game.Run(.5);
        Assert.Single(_game.Shown<SetTooltipPresenter2>());
        _game.Do(_game.Game.Input.GoBack);
        _game.Run(1);
        Assert.Empty(_game.Shown<SetTooltipPresenter2>());
    }

    [Fact]
    public void Drops_tell_how_good_the_gear_of_a_battle_can_be()
    {
        _game.Choose("Campaign");
        _game.Choose("Fernmarch");
        Click<PrizeItem>(1);
        Assert.Contains(_game.Texts(), words => words.EndsWith("8 – 24", StringComparison.Ordinal)); // at the first level and at the last one

        _game.Do(() => _game.Windows.Pop().Forget());
        _game.OnServer(player => player.Change(s => s.NormalRegions).GetRegion("witch_rift")!.Unlocked = true);
        _game.Hear();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHexMap(new("witch_rift", Difficulty.NORMAL)));
        _game.Run(3);
        Assert.True(_game.Shown<PrizeItem>().Count() > 15); // so much is to be found there
        Click<PrizeItem>(0);
        Assert.Contains("Bedrock · Crown Jewels", _game.Texts());

        void Click<T>(int place) where T : Component
        {
            _game.Game.Input.Click(_game.Shown<T>().ElementAt(place).Object);
            _game.Run(1);
        }
    }
}
