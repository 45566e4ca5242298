using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.Hex;
using Thornvale.Battles.Outcome;
using Thornvale.Battles.Statistics;
using Thornvale.Battles.Summary;
using Thornvale.Battles.Teams;
using Thornvale.Battles.Tests.Window;
using Thornvale.Battles.Window;
using Thornvale.Battles.Window.Windows;
using Thornvale.Client.Services.Maps;
using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Ui.Teams;
using Thornvale.Server.Maps;
using Thornvale.Server.Players;

namespace Thornvale.Battles.Tests.Modes;

/// <summary>A new player fights his first battle against the real server, from the team to the summary.</summary>
public sealed class CampaignBattleTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public CampaignBattleTests()
    {
        _game.OpenLobby();
        _game.Do(OpenBattle);
        Reach(BattleStage.TEAM_SELECTION);
    }

    void OpenBattle() => Navigation.StartCampaignBattle(new()
    {
        HexMapId = "silverhorn", HexTileName = "silverhorn_1", MapDifficulty = Difficulty.NORMAL, FirstGame = true, Stars = -1,
    });

    public void Dispose() => _game.Dispose();

    ApplicationNavigation Navigation => _game.App.Get<ApplicationNavigation>();
    CampaignBattleMode Mode => _game.App.Get<CampaignBattleMode>();
    Gamestate State => _game.App.Get<Gamestate>();

    void Reach(BattleStage stage)
    {
        _game.Until(() => Mode.Stage == stage && !_game.App.Get<NavigationManager>().InTransition, limit: 1200);
        _game.Run(.5);
    }

    GenericBattlefieldPanel Fight()
    {
        _game.Click("Fight");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
        return _game.Battle;
    }

    void SeeResult()
    {
        _game.Until(() => _game.Panels.ActivePanel is BattleResultPanel, limit: 1200);
        _game.Run(4);
        _game.ClickAt(new(540, 960));
        Reach(BattleStage.BATTLE_SUMMARY);
    }

    [Fact]
    public void A_click_that_was_meant_for_the_screen_before_begins_no_battle()
    {
        _game.OpenLobby();
        _game.Do(OpenBattle);
        _game.Until(() => _game.Panels.ActivePanel is TeamPanel);
        for (var hasty = 0; hasty < 3; hasty++)
        {
            _game.Click("Fight");
            _game.Run(.1);
        }
        Assert.Equal(BattleStage.TEAM_SELECTION, Mode.Stage);
        _game.Run(.5);
        Fight();
    }

    [Fact]
    public void What_is_over_leads_back_to_the_team()
    {
        foreach (var stage in (BattleStage[])[BattleStage.HEROES_EDIT, BattleStage.BATTLE, BattleStage.BATTLE_RESULT_NOTIFICATIONS, BattleStage.BATTLE_SUMMARY, BattleStage.BATTLE_STATS])
        {
            _game.Do(() => Navigation.MoveTo(ApplicationFeatures.CAMPAIGN_BATTLE, new BattleInProgressParameters(stage, Mode.Run)).Forget());
            Reach(BattleStage.TEAM_SELECTION);
            Assert.IsType<TeamPanel>(_game.Panels.ActivePanel);
        }
    }

    [Fact]
    public void Who_can_pay_for_no_energy_is_led_to_the_shop_and_back_to_his_team()
    {
        _game.Do(() =>
        {
            foreach (var item in (string[])["default_energy", "gold"]) State.GameItems.Add(item, -State.GameItems.GetAmount(item));
        });
        foreach (var words in (string[])["Fight", "50", "To the shop"])
        {
            _game.Game.Input.Click(_game.Shown<Text>().Last(text => text.PlainValue == words).Object);
            _game.Run(1);
        }
        _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.SHOP });
        _game.Run(1);
        _game.Click("Back");
        Reach(BattleStage.TEAM_SELECTION);
    }

    [Fact]
    public void Whose_hero_trains_is_told_who_and_keeps_his_battle()
    {
        var hero = State.HeroCollection.GetCreaturesWithIds(Mode.Run!.Team.Heroes).First();
        _game.Do(() => hero.LockedBy = [CapturingFeature.TRAINING_ARENA]);
        _game.Click("Fight");
        _game.Run(1);
        Assert.Contains(_game.Texts(), text => text.Contains("trains in a yard") && !text.Contains("creature"));
        _game.Click("Training goes on");
        _game.Run(1);
        Assert.Equal(BattleStage.TEAM_SELECTION, Mode.Stage);
    }

    [Fact]
    public void A_victory_is_celebrated_once_and_leads_into_the_next_battle_or_home()
    {
        var (coins, energy) = (State.GameItems.GetAmount("coin"), State.GameItems.GetAmount("default_energy"));
        var battle = Fight();
        Assert.False(Mode.CanNavigateAnywhere);
        _game.Do(() => battle.ToggleAutoPlay(true));
        SeeResult();
        var summary = Assert.IsType<BattleSummaryPanel>(_game.Panels.ActivePanel);
        Assert.True(summary is { IsWon: true, PlayAnimation: true });
        Assert.True(State.GameItems.GetAmount("coin") > coins);
        Assert.Equal(energy - 4, State.GameItems.GetAmount("default_energy"));
        Assert.Contains("Victory", _game.Texts());

        _game.Click("Who did what");
        Reach(BattleStage.BATTLE_STATS);
        var statistics = Assert.IsType<BattleStatsPanel>(_game.Panels.ActivePanel);
        Assert.Equal((7, 2), (statistics.Heroes.Count, statistics.Enemies.Count)); // the dragon and the boosters too
        Assert.Equal(statistics.Enemies[0].Most.ReceiveDamage, statistics.Heroes[0].Most.DealtDamage);
        _game.Click("In detail");
        Assert.Contains(_game.Texts(), text => text.Contains(" + "));
        summary.Results.Prizes.Add(new GearRewardItem { Name = "wolf_weapon", Amount = 1, LinkedGearId = int.MaxValue }); // and sold meanwhile
        summary.Team[0].Level = 77;
        _game.Do(_game.Game.Input.GoBack);
        Reach(BattleStage.BATTLE_SUMMARY);
        Assert.Contains("Sold", _game.Texts());
        Assert.Contains("77", _game.Texts());
        Assert.False(((BattleSummaryPanel)_game.Panels.ActivePanel!).PlayAnimation);

        _game.Click("Again");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
        _game.Do(() => _game.Battle.FinishBattle(BattleStatus.LOSS));
        SeeResult();
        Assert.Contains("Defeat", _game.Texts());
        _game.Click("Onward");
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.LOBBY, InTransition: false });
        Assert.Null(Mode.Run);
        Assert.True(Navigation.GoBackEnabled);
    }

    [Fact]
    public void Gear_that_is_sold_from_the_summary_says_so()
    {
        RewardItem weapon = new GearRewardItem { Name = "wolf_weapon", Amount = 1, Stars = 1, Rarity = CreatureRarity.COMMON };
        _game.OnServer(player => weapon = _game.Server.Get<Server.Players.Prizes>().Give(player, [weapon])[0]);
        var battle = Fight();
        _game.Do(() => battle.ToggleAutoPlay(true));
        SeeResult();
        var summary = (BattleSummaryPanel)_game.Panels.ActivePanel!;
        summary.Results.Prizes.Add(weapon);
        _game.Do(() => summary.OpenPrize(weapon).Forget());
        _game.Run(1);
        Assert.DoesNotContain("Sold", _game.Texts());
        _game.Click("Sell");
        _game.Run(1);
        Assert.Contains("Sold", _game.Texts());
    }

    [Fact]
    public void The_way_back_passes_over_a_battle_after_which_another_one_was_opened()
    {
        Arrive(() => Navigation.OpenHeroes(), ApplicationFeatures.HEROES);
        Arrive(OpenBattle, ApplicationFeatures.CAMPAIGN_BATTLE);
        Arrive(Navigation.GoBack, ApplicationFeatures.HEROES);
        Arrive(Navigation.GoBack, ApplicationFeatures.LOBBY);

        void Arrive(Action go, string feature)
        {
            _game.Do(go);
            _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false } now && now.CurrentElementName == feature);
        }
    }

    [Fact]
    public void A_dungeon_gives_what_is_found_only_there()
    {
        _game.OnServer(player => player.OpenRegion("stardust_red", Difficulty.NORMAL));
        _game.Do(() => _game.App.Get<RegionService>().VisitRegion("silverhorn", Difficulty.NORMAL)); // hears of it
        _game.Run(.5);
        var floor = _game.App.Get<GameConfig>().HexMapsConfig.GetHexMapConfig("stardust_red")!.Tiles.First(tile => tile.Type == HexMapTileConfig.FieldType.Battle);
        _game.Do(() => Navigation.StartDungeonBattle(new() { HexMapId = "stardust_red", HexTileName = floor.Name, MapDifficulty = Difficulty.NORMAL, Stars = -1, EnemyHealth = .7f }));
        var dungeon = _game.App.Get<DungeonBattleMode>();
        _game.Until(() => dungeon.Stage == BattleStage.TEAM_SELECTION && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(.5);
        Assert.Contains("Worn out since you last met: 70% health", _game.Texts());
        var battle = Fight().Battlefield;
        _game.Until(() =>
        {
            foreach (var enemy in battle.EnemyTeam.AllCreatures()) enemy.SetHealth(0);
            battle.DebugReapCreatures(new());
            return battle.IsFinished;
        }, limit: 600);
        _game.Until(() => dungeon.Run!.Results != null);
        Assert.Contains(dungeon.Run!.Results!.Prizes, prize => prize.Name == "stardust_red_small");
        Assert.Equal(1, dungeon.Run.EnemyHealth); // from now on they are as strong as ever
    }

    [Fact]
    public void Who_masters_a_battle_need_not_watch_it()
    {
        _game.Click("Quick battle\nTickets: 20");
        Assert.False(Mode.Run!.IsQuick); // not yet
        _game.OnServer(player => _game.Server.Get<MapProgress>().Win(player, "silverhorn", Difficulty.NORMAL, "silverhorn_1", stars: 3, seconds: 50));
        Mode.Run.Stars = 3;
        _game.Click("Quick battle\nTickets: 20");
        Assert.True(Mode.Run.IsQuick);
        var tickets = State.GameItems.GetAmount("speedbattle_ticket");
        _game.Click("Fight");
        Reach(BattleStage.BATTLE_SUMMARY);
        var summary = Assert.IsType<BattleSummaryPanel>(_game.Panels.ActivePanel);
        Assert.True(summary is { IsWon: true, Results: { IsQuick: true, Prizes.Count: > 0 } });
        Assert.Equal(tickets - 1, State.GameItems.GetAmount("speedbattle_ticket"));
        Assert.True(Navigation.GoBackEnabled);
    }

    [Fact]
    public void Who_has_no_tickets_left_hears_that_patrons_get_more()
    {
        State.GameItems.Add("speedbattle_ticket", -20);
        _game.Click("Quick battle\nTickets: 20");
        _game.Run(1);
        Assert.IsType<PrimeWindow>(_game.Windows.TopModel);
    }

    [Fact]
    public void A_quick_battle_that_the_server_refuses_leads_home()
    {
        Mode.Run!.Stars = 3; // of which the server knows nothing
        _game.Click("Quick battle\nTickets: 20");
        _game.Click("Fight");
        _game.Until(() => _game.Panels.ActivePanel is ErrorPanel);
        Assert.NotEmpty(_game.TakeErrors());
        Assert.True(Navigation.GoBackEnabled);
        Assert.True(Mode.CanNavigateAnywhere);
        Assert.Equal(20, State.GameItems.GetAmount("speedbattle_ticket"));
    }

    [Fact]
    public void A_team_is_changed_place_by_place_and_kept()
    {
        _game.Do(() => Mode.EditHeroes().Forget());
        Reach(BattleStage.HEROES_EDIT);
        var editor = Assert.IsType<HeroesEditPanel>(_game.Panels.ActivePanel);
        var (first, second) = (editor.Team.GetHeroesIds()[0], editor.Team.GetHeroesIds()[1]);
        _game.Do(() => editor.Team.SelectHero(0)); // the leader
        Assert.Equal((0, 1), (editor.Team.SelectIndex, editor.Team.LeaderSlot));
        _game.Click("Ready");
        _game.Game.Input.Click(_game.Shown<TeamHeroSlot>().ElementAt(1).Object); // too late: this would be lost
        Assert.Equal(second, editor.Team.GetHeroesIds()[1]);
        Reach(BattleStage.TEAM_SELECTION);
        Assert.Equal((-1, second), (Mode.Run!.Team.Heroes[0], Mode.Run.Team.GetLeaderHero()));
        Assert.Equal(-1, State.Teams.First().Heroes[0]);

        Mode.Run.Team.Heroes[3] = -1;
        _game.Game.Input.Click(_game.Shown<TeamHeroSlot>().ElementAt(3).Object);
        Reach(BattleStage.HEROES_EDIT);
        editor = (HeroesEditPanel)_game.Panels.ActivePanel!;
        _game.Do(() => editor.Team.HeroChosen(first));
        Assert.Equal(first, editor.Team.GetHeroesIds()[3]); // where the player has tapped
        _game.Do(_game.Game.Input.GoBack); // nothing is kept without "Ready"
        Reach(BattleStage.TEAM_SELECTION);
        Assert.Equal(-1, Mode.Run.Team.Heroes[0]);
    }

    [Theory]
    [InlineData(BattleStage.HEROES_EDIT)]
    [InlineData(BattleStage.BOOSTERS_EDIT)]
    public void Whoever_leaves_for_a_moment_finds_what_he_has_chosen(BattleStage stage)
    {
        _game.Do(() => (stage == BattleStage.HEROES_EDIT ? Mode.EditHeroes() : Mode.EditBoosters()).Forget());
        Reach(stage);
        var editor = _game.Panels.ActivePanel;
        _game.Do(() => Navigation.OpenHeroes()); // as to free somebody who trains
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.HEROES, InTransition: false });
        _game.OnServer(player => player.Change(s => s.GameItems).Add("booster_slot", 1));
        _game.HearNews();
        _game.Do(Navigation.GoBack);
        Reach(stage);
        Assert.Same(editor, _game.Panels.ActivePanel);
        if (editor is BoostersEditPanel boosters) Assert.Equal(State.GameItems.GetAmount("booster_slot"), boosters.SlotsLimit);
        _game.Do(_game.Game.Input.GoBack);
        Reach(BattleStage.TEAM_SELECTION);
        _game.Do(() => Mode.EditHeroes().Forget());
        Reach(BattleStage.HEROES_EDIT);
        Assert.NotSame(editor, _game.Panels.ActivePanel);
    }

    [Fact]
    public void A_potion_is_packed_by_its_picture_and_tells_of_itself_when_it_is_held()
    {
        _game.OnServer(player => player.Change(s => s.GameItems).Add("booster_slot", 1));
        _game.HearNews();
        Hold(_game.Shown<BoosterButton>().ElementAt(1)); // a slow click
        Reach(BattleStage.BOOSTERS_EDIT);
        var editor = (BoostersEditPanel)_game.Panels.ActivePanel!;
        var (place, picture) = (_game.Shown<BoosterButton>().ElementAt(1), _game.Shown<BoosterRow>().First().Object.GetAllInChildren<BoosterButton>().Single());
        _game.Game.Input.Click(picture.Object);
        _game.Run(.1);
        Assert.NotNull(editor.Team[1]);

        Hold(place);
        Assert.NotNull(_game.Windows.TopModel);
        Assert.NotNull(editor.Team[1]);

        void Hold(BoosterButton button)
        {
            _game.Drag(button.Rect.WorldBox.Center, button.Rect.WorldBox.Center, release: false);
            _game.Run(1);
            _game.Game.Input.Up();
            _game.Run(1);
        }
    }

    [Fact]
    public void Heroes_who_are_gone_leave_the_team()
    {
        Mode.Run!.Team.Heroes[4] = 12345;
        Assert.Equal(4, Fight().Battlefield.HeroTeam.AllCreatures().Count());
    }

    [Fact]
    public void A_tap_on_a_hero_in_training_tells_why_he_stays()
    {
        var hero = State.HeroCollection.AllItems.First();
        hero.LockedBy = [CapturingFeature.TRAINING_ARENA];
        _game.Do(() => Mode.EditHeroes().Forget());
        Reach(BattleStage.HEROES_EDIT);
        var team = ((HeroesEditPanel)_game.Panels.ActivePanel!).Team;
        var before = team.GetHeroesIds().ToArray();
        var badge = _game.Shown<GridCollectionHeroCard>().First(card => card.HeroId == hero.Id).Object.GetAllInChildren<LevelBadge>().Single().Rect.WorldBox;
        _game.ClickAt(new(badge.X + 2, badge.Center.Y)); // where it sticks out of the card
        _game.Run(1);
        Assert.Equal(before, team.GetHeroesIds());
        Assert.Contains("In training", _game.Texts());
    }

    [Fact]
    public void Heroes_for_a_team_are_found_by_what_they_are()
    {
        _game.Do(() => Mode.EditHeroes().Forget());
        Reach(BattleStage.HEROES_EDIT);
        var list = ((HeroesEditPanel)_game.Panels.ActivePanel!).List;
        var all = list.FilteredHeroes.Count;
        _game.Do(() => list.OpenFiltersWindow().Forget());
        _game.Run(1);
        _game.Click("Warrior");
        _game.Click("Apply");
        _game.Run(1);
        Assert.All(list.FilteredHeroes, choice => Assert.Equal(CreatureClass.WARRIOR, choice.Hero.Class));
        Assert.InRange(list.FilteredHeroes.Count, 1, all - 1);
    }

    [Fact]
    public void Whoever_changes_a_team_sees_the_first_heroes_again()
    {
        _game.OnServer(player =>
        {
            for (var more = 0; more < 30; more++) _game.Server.Get<HeroRecords>().Add(player, "barley");
        });
        _game.HearNews();
        var list = Open();
        list.NormalizedPosition = default;
        _game.Do(() => ((HeroesEditPanel)_game.Panels.ActivePanel!).Team.SelectHero(0));
        _game.Run(1);
        Assert.Equal(0, list.NormalizedPosition.Y, .01f);
        _game.Do(_game.Game.Input.GoBack);
        Reach(BattleStage.TEAM_SELECTION);
        Assert.Equal(1, Open().NormalizedPosition.Y, .01f);

        ScrollView Open()
        {
            _game.Do(() => Mode.EditHeroes().Forget());
            Reach(BattleStage.HEROES_EDIT);
            return _game.Shown<HeroChoiceList>().Single().Object.GetAllInChildren<RecycledGrid>().Single().ScrollView!;
        }
    }

    GenericBattlefieldPanel Fall()
    {
        var battle = Fight();
        foreach (var hero in battle.Battlefield.HeroTeam.AllCreatures()) hero.SetHealth(0);
        battle.Battlefield.DebugReapCreatures(new());
        _game.Until(() => _game.Windows is { TopModel: ResumeAfterDefeatWindow, TransitionInProgress: false });
        return battle;
    }

    [Fact]
    public void Nobody_is_asked_about_a_battle_that_another_window_has_ended()
    {
        Fall();
        _game.OnServer(player => Server.Battles.BattleRecords.Leave(player));
        _game.Do(() => _game.App.Get<ApplicationStart>().LoadAnew().Forget());
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.LOBBY, InTransition: false });
        Assert.Null(_game.Windows.TopModel);
    }

    [Theory]
    [InlineData(true, BattleStatus.WON)]
    [InlineData(false, BattleStatus.LOSS)]
    public void Defeated_heroes_may_get_up_again(bool revive, BattleStatus result)
    {
        var battle = Fall();
        var gems = State.GameItems.GetAmount("gold");
        _game.Click(revive ? "Revive" : "Give up");
        if (revive)
        {
            _game.Click("Give up"); // too late: he pays
            _game.Until(() => battle.Battlefield.HeroTeam.HasAliveCreature());
            Assert.Equal(gems - 20, State.GameItems.GetAmount("gold"));
            _game.Run(1); // getting up ends autoplay
            _game.Do(() => battle.ToggleAutoPlay(true));
        }
        SeeResult();
        Assert.Equal(result, Mode.Run!.Results!.Result);
    }

    [Fact]
    public void A_double_click_begins_one_battle_and_a_result_that_is_not_heard_is_told_again()
    {
        var energy = State.GameItems.GetAmount("default_energy");
        _game.Click("Fight");
        _game.Run(.05);
        _game.Click("Fight");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
        var (id, price) = (Mode.Run!.Fight!.Battle!.BattleGuid, Mode.Run.Cost.Cost);

        Mode.Run.Fight.Battle = Mode.Run.Fight.Battle with { BattleGuid = "another" }; // of which the server knows nothing
        _game.Do(() => _game.Battle.FinishBattle(BattleStatus.LOSS));
        _game.Until(() => _game.Windows is { TopModel: ConfirmWindow2, TransitionInProgress: false });
        Assert.NotEmpty(_game.TakeErrors());
        _game.Click("Leave");
        _game.Until(() => _game.Panels.ActivePanel is ErrorPanel);
        Assert.True(Navigation.GoBackEnabled);
        _game.Do(((ErrorPanel)_game.Panels.ActivePanel!).ContinueAction);
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.LOBBY, InTransition: false });
        Assert.Null(Mode.Run);
        Assert.NotEqual("", id);
        _game.Until(() => State.GameItems.GetAmount("default_energy") == energy - price); // the lobby hears that one battle was paid
    }
}
