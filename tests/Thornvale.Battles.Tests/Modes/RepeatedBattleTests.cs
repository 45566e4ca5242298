using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.Hex;
using Thornvale.Battles.MultiBattle;
using Thornvale.Battles.Statistics;
using Thornvale.Battles.Summary;
using Thornvale.Battles.Tests.Window;
using Thornvale.Battles.Window;
using Thornvale.Client.Services.Battles;
using Thornvale.Server.Maps;
using Thornvale.Server.Players;

namespace Thornvale.Battles.Tests.Modes;

/// <summary>A player who masters a battle has it repeated, against the real server.</summary>
public sealed class RepeatedBattleTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public RepeatedBattleTests()
    {
        _game.OnServer(player =>
        {
            player.Change(s => s.Commander).Level = 5;
            _game.Server.Get<MapProgress>().Win(player, "silverhorn", Difficulty.NORMAL, "silverhorn_1", stars: 3, seconds: 50);
        });
        State.Commander.Level = 5;
        State.GameItems.Add("multibattle_ticket", 1);
        _game.OpenLobby();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().StartCampaignBattle(new()
        {
            HexMapId = "silverhorn", HexTileName = "silverhorn_1", MapDifficulty = Difficulty.NORMAL, Stars = 3,
        }));
        Reach(BattleStage.TEAM_SELECTION);
    }

    public void Dispose() => _game.Dispose();

    CampaignBattleMode Mode => _game.App.Get<CampaignBattleMode>();
    MultiBattleService Run => _game.App.Get<MultiBattleService>();
    Gamestate State => _game.App.Get<Gamestate>();

    void Reach(BattleStage stage)
    {
        _game.Until(() => Mode.Stage == stage && !_game.App.Get<NavigationManager>().InTransition, limit: 1200);
        _game.Run(.5);
    }

    MultiBattleSettings Choose(int battles)
    {
        _game.Do(() => Mode.PrepareRun(Mode.Run!.Team).Forget());
        Reach(BattleStage.MULTIBATTLE_SELECTION);
        var settings = Assert.IsType<MultiBattleSettings>(_game.Panels.ActivePanel);
        _game.Do(() => settings.BattlesCount.SetValue(battles));
        return settings;
    }

    [Fact]
    public void Battles_follow_each_other_until_the_last_one_is_done()
    {
        Choose(2);
        var (energy, hero) = (State.GameItems.GetAmount("default_energy"), State.HeroCollection.GetCreaturesWithIds(Mode.Run!.Team.Heroes).First());
        _game.Do(() => hero.LockedBy = [CapturingFeature.TRAINING_ARENA]); // since the team was ready
        _game.Click("Begin");
        _game.Run(1);
        _game.Click("Training goes on");
        _game.Run(1);
        _game.Do(() => hero.LockedBy = []);
        _game.Click("Begin");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { AutoPlay: true });
        Reach(BattleStage.BATTLE_SUMMARY); // nobody has to look at the result
        Assert.True(((BattleSummaryPanel)_game.Panels.ActivePanel!).NextBattle!.IsVisible);
        Assert.Contains("1 of 2 battles done", _game.Texts());
        _game.Do(_game.Game.Input.GoBack);
        _game.Run(8); // time stands still while the player is asked
        _game.Click("Go on");
        Reach(BattleStage.BATTLE);
        Reach(BattleStage.BATTLE_SUMMARY);
        _game.Until(() => _game.Windows is { TopModel: MBSummaryWindow, TransitionInProgress: false });
        Assert.Contains("2 of 2 battles", _game.Texts());
        Assert.Equal(energy - 8, State.GameItems.GetAmount("default_energy"));
        Assert.False(Run.IsActive);
        _game.Click("Good");
        _game.Run(1);
        _game.Click("Onward");
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.LOBBY, InTransition: false });
    }

    [Fact]
    public void Whoever_makes_room_before_a_run_finds_what_he_has_chosen()
    {
        _game.OnServer(player =>
        {
            foreach (var hero in (string[])["barley", "barley"]) _game.Server.Get<HeroRecords>().Add(player, hero);
        });
        _game.HearNews();
        var settings = Choose(3);
        var (first, second) = (settings.Heroes[0], settings.Heroes[1]);
        _game.Do(() => settings.SelectHero(first.Id));
        _game.Do(() => settings.SelectHero(second.Id));
        var navigation = _game.App.Get<ApplicationNavigation>();
        _game.Do(() => navigation.OpenHeroes());
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.HEROES, InTransition: false });
        Mode.Run!.Team.Heroes[4] = first.Id; // as when he has relieved somebody
        _game.Do(navigation.GoBack);
        Reach(BattleStage.MULTIBATTLE_SELECTION);
        settings = (MultiBattleSettings)_game.Panels.ActivePanel!;
        Assert.Equal((3, 0, 1), (settings.BattlesCount.CurrentValue, settings.PlaceInQueue(first), settings.PlaceInQueue(second)));
    }

    [Fact]
    public void Who_leaves_a_summary_leaves_the_run_and_news_wait_until_then()
    {
        var (navigation, news) = (_game.App.Get<ApplicationNavigation>(), _game.App.Get<NotificationSideBar>());
        Choose(3);
        _game.Click("Begin");
        Reach(BattleStage.BATTLE_SUMMARY);
        Assert.Equal((true, true), (Run.IsActive, news.SuppressNotifications));
        _game.Do(() => navigation.OpenHeroes()); // as by a link
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.HEROES, InTransition: false });
        Assert.Equal((false, false), (Run.IsActive, news.SuppressNotifications));
        _game.Do(navigation.GoBack);
        Reach(BattleStage.BATTLE_SUMMARY);
        Assert.False(((BattleSummaryPanel)_game.Panels.ActivePanel!).NextBattle!.IsVisible);
    }

    [Fact]
    public void Battles_that_nobody_watches_lead_back_to_the_choice()
    {
        var settings = Choose(2);
        _game.Do(settings.ToggleSpeedBattle);
        _game.Click("Begin");
        _game.Until(() => _game.Windows is { TopModel: MBSummaryWindow, TransitionInProgress: false }, limit: 600);
        var summary = (MBSummaryWindow)_game.Windows.TopModel!;
        _game.Do(() => summary.OpenHeroDetails(summary.Heroes.First().Hero).Forget());
        _game.Until(() => _game.Windows.TopModel != summary && !_game.Windows.TransitionInProgress);
        _game.Do(_game.Game.Input.GoBack);
        _game.Until(() => _game.Windows.TopModel == summary && !_game.Windows.TransitionInProgress);
        _game.Click("Who did what");
        Reach(BattleStage.BATTLE_STATS);
        Assert.Equal(2, ((BattleStatsPanel)_game.Panels.ActivePanel!).Battles.Count);
        _game.Do(_game.Game.Input.GoBack);
        _game.Until(() => _game.Windows is { TopModel: MBSummaryWindow, TransitionInProgress: false });
        _game.Click("Good");
        Reach(BattleStage.MULTIBATTLE_SELECTION);
        Assert.Equal((2, 18), (((MultiBattleSettings)_game.Panels.ActivePanel!).BattlesCount.CurrentValue, State.GameItems.GetAmount("speedbattle_ticket")));
        _game.Do(_game.Game.Input.GoBack);
        Reach(BattleStage.TEAM_SELECTION);
        Assert.True(_game.App.Get<ApplicationNavigation>().GoBackEnabled);
    }

    [Fact]
    public void Who_is_led_away_from_quick_battles_is_free_again()
    {
        var settings = Choose(9);
        _game.Do(settings.ToggleSpeedBattle);
        _game.Click("Begin");
        _game.Until(() => Mode.Run!.Series != null);
        var (navigation, series) = (_game.App.Get<ApplicationNavigation>(), Mode.Run!.Series!);
        _game.Do(() => navigation.MoveTo(ApplicationFeatures.LOBBY).Forget()); // as when the server closes
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.LOBBY, InTransition: false } && series.IsCompleted);
        Assert.True(navigation.GoBackEnabled);
        Assert.False(Run.IsActive);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_run_without_energy_ends_with_its_summary(bool quick)
    {
        _game.OnServer(player => player.Change(s => s.GameItems).Add("default_energy", -46));
        State.GameItems.Add("default_energy", -46);
        var settings = Choose(3);
        if (quick) _game.Do(settings.ToggleSpeedBattle);
        _game.Click("Begin");
        _game.Until(() => _game.Windows is { TopModel: MBSummaryWindow, TransitionInProgress: false }, limit: 1200);
        Assert.Contains("Out of energy: 1 of 3 battles", _game.Texts());
    }
}
