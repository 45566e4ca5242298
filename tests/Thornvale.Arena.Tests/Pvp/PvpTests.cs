using Thornvale.Arena.Pvp;
using Thornvale.Battles.Window;
using Thornvale.Client.Contracts.Arena;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Arena.Tests.Pvp;

public sealed class PvpTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    Gamestate State => _game.App.Get<Gamestate>();
    object? Panel => _game.App.Get<RootSceneHelper>().GetActivePanel();

    void Answer(string button)
    {
        _game.Click(button);
        _game.Run(2);
    }

    [Fact]
    public void A_new_player_finds_opponents_and_rises_with_each_victory()
    {
        var tab = _game.EnterArena();
        Assert.Equal(8, tab.OpponentList.Items.Count);
        Assert.Contains("computer", _game.Texts());
        var (points, opponent) = (tab.Standing.CurrentRankingPoints, tab.OpponentList.Items[0]);
        _game.Beat(opponent);
        _game.Run(2);
        Assert.Equal(points + opponent.PointsChange, tab.Standing.CurrentRankingPoints);
        Assert.Equal(["+5%", "Beaten"], _game.Texts().Intersect(["Beaten", "+5%"]));

        // New opponents end the streak: only who agrees pays.
        var gems = State.GameItems.GetAmount("gold");
        _game.Do(() => tab.OpponentList.Refresh().Forget());
        _game.Run(1);
        Answer("Cancel");
        Assert.Equal((1, gems), (tab.Standing.WinStreakLevel, State.GameItems.GetAmount("gold")));
        _game.Do(() => tab.OpponentList.Refresh().Forget());
        _game.Run(1);
        _game.Do(() => ((ConfirmWindow2)_game.Windows.TopModel!).ConfirmAction(ConfirmWindow2.ActionType.OPTION_2));
        _game.Run(2);
        Assert.Equal((0, gems - 20, 8), (tab.Standing.WinStreakLevel, State.GameItems.GetAmount("gold"), tab.OpponentList.Items.Count));
        Assert.DoesNotContain("Beaten", _game.Texts());
    }

    [Fact]
    public void A_week_pays_pauses_and_begins_anew_before_the_players_eyes()
    {
        var tab = _game.EnterArena();
        _game.Beat(tab.OpponentList.Items[0]);
        var (crystals, cycle) = (State.GameItems.GetAmount("arena_crystals"), tab.Standing.CurrentCycleId);
        for (int day = 0; day < 7 && tab.Standing.CurrentCycleId == cycle; day++)
        {
            _game.Server.GoToTomorrow();
            _game.HearNews();
        }
        _game.Run(1);
        while (_game.Windows.TopModel is LeagueRewardWindow) // the week may have been the last one of its season
        {
            Answer("Take prizes");
            _game.Until(() => _game.Texts().Contains("Take it all"));
            Answer("Take it all");
        }
        Assert.True(State.GameItems.GetAmount("arena_crystals") > crystals);
        Assert.IsType<PvpCycleEndPanel>(Panel);
        _game.Run(tab.Standing.CurrentCycleStartTimestamp - _game.App.Get<IServerClock>().CurrentServerTime);
        _game.Until(() => _game.Texts().Any(text => text.StartsWith("A new ", StringComparison.Ordinal)));
        Assert.IsType<PvpMainPanel>(Panel);
        _game.Run(3);
        Assert.False(tab.Standing.IsNewCycleStarted);
    }

    [Fact]
    public void A_defence_is_saved_by_its_editor_and_a_refused_one_stays_open()
    {
        _game.EnterArena((int)PvpTab.DEFENSE);
        var defence = _game.App.Get<PvpDefenseTab>();
        _game.Do(() => defence.ShowHeroesSelector().Forget());
        _game.Run(1);
        var editor = Assert.IsType<HeroesEditPanel>(Panel);
        var trainee = editor.Team.Heroes[0]!;
        trainee.LockedBy = [CapturingFeature.TRAINING_ARENA];
        Assert.False(editor.CanSave);
        trainee.LockedBy = [];
        _game.Do(() => editor.Team.SelectLeader(3));
        _game.Click("Ready");
        _game.Game.Input.Click(_game.Shown<HeroChoiceList>().Single().Object.GetAllInChildren<SignButton>()[0].Object); // too late to look for others
        _game.Run(2);
        Assert.Equal(3, defence.Team.LeaderSlot);
        Assert.IsType<PvpMainPanel>(Panel);
        Assert.All(State.HeroCollection.AllItemsEnumerable, hero => Assert.Contains(CapturingFeature.PVP_DEFENDER, hero.LockedBy));

        _game.OnServer(player => player.Change(s => s.HeroCollection).RemoveItem(State.HeroCollection.Keys[0])); // the game doesn't know yet
        _game.Do(() => defence.ShowHeroesSelector().Forget());
        _game.Run(1);
        editor = Assert.IsType<HeroesEditPanel>(Panel);
        Answer("Ready");
        Answer("OK");
        Assert.Same(editor, Panel);

        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(ApplicationFeatures.ARENA).Forget());
        _game.Run(2);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.HearNews();
        _game.Run(2);
        Assert.Same(editor, Panel); // as the player has left it
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Run(1);
        Assert.IsType<PvpMainPanel>(Panel);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Run(1);
        Assert.Equal(ApplicationFeatures.LOBBY, _game.App.Get<NavigationManager>().CurrentElementName);
    }

    [Fact]
    public void A_defence_that_nobody_has_chosen_keeps_its_dragon_also_while_one_of_them_trains()
    {
        _game.EnterArena((int)PvpTab.DEFENSE);
        _game.OnServer(player => player.ChangeItem(s => s.HeroCollection, State.HeroCollection.Keys[0]).LockedBy = [CapturingFeature.TRAINING_ARENA]);
        _game.Do(() => _game.App.Get<PvpDefenseTab>().ShowDragonSelector().Forget());
        Answer("Ready");
        Assert.Null(_game.Windows.TopModel);
        Assert.IsType<PvpMainPanel>(Panel);
    }

    [Fact]
    public void Battles_of_the_day_open_chests_and_what_stays_in_them_comes_the_next_day()
    {
        var tab = _game.EnterArena();
        for (int battle = 0; battle < 6; battle++) _game.Beat(tab.OpponentList.Items.First(opponent => !opponent.IsDefeated));
        _game.EnterArena((int)PvpTab.RANKING);
        tab = _game.EnterArena();
        var chests = tab.DailyChestsPanel;
        Assert.Equal([true, true, false], chests.Progress!.Chests.Select(chest => chest.CanBeClaimed));
        var coins = State.GameItems.GetAmount("arena_coin");
        _game.Do(() => chests.Open(chests.Progress.Chests[0]).Forget());
        _game.Until(() => _game.Texts().Contains("Take it all"));
        Answer("Take it all");
        Assert.Equal((coins + 5, true), (State.GameItems.GetAmount("arena_coin"), chests.Progress.Chests[0].Claimed));

        var crystals = State.GameItems.GetAmount("arena_crystals");
        _game.Server.GoToTomorrow();
        _game.HearNews();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes()); // they wait for the arena
        _game.Run(10);
        Assert.Null(_game.Windows.TopModel);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Run(10);
        Assert.IsType<DetailedMessage>(_game.Windows.TopModel);
        Assert.Equal((crystals + 15, 0), (State.GameItems.GetAmount("arena_crystals"), chests.Progress.Progress));
    }

    [Fact]
    public void A_lost_defence_can_be_revenged()
    {
        var tab = _game.EnterArena();
        Answer("History");
        var opponent = tab.Standing.Opponents.Values.First();
        _game.OnServer(player => player.Change(s => s.PvpBattlesDefensiveHistory).SetItem("1", new()
        {
            OpponentId = opponent.ProfileInfo.UserId, OpponentInfo = opponent, BattleType = PvpBattleType.Defense, ScoreChange = -6, BattleResult = BattleStatus.LOSS,
            RevengeAvailable = true, BattleDetails = new() { BattleId = "1", BattleTimestamp = player.Now },
        }));
        _game.HearNews();
        _game.Run(1);
        Answer("Revenge");
        Assert.Equal(ApplicationFeatures.PVP_BATTLE, _game.App.Get<NavigationManager>().CurrentElementName);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Run(2);
        Assert.Equal(PvpTab.HISTORY, _game.App.Get<PvpMainPanel>().Current.Tab);
    }

    [Fact]
    public void The_defence_is_seen_in_another_place_before_it_stays_there()
    {
        _game.OnServer(player => player.Change(s => s.ArenaPvpParticipantData).AvailableDefenseBackgrounds = ["arena", "silverhorn"]);
        var standing = _game.EnterArena(tab: (int)PvpTab.DEFENSE).Standing;
        var tab = _game.App.Get<PvpDefenseTab>();
        Answer("Change place");
        Answer("Look");
        Assert.Equal(("silverhorn", "arena"), (tab.Background, standing.DefenseBackground));
        _game.Do(_game.Windows.DefaultClose);
        _game.Run(1);
        Assert.Equal("arena", tab.Background);
        Answer("Change place");
        Answer("Look");
        Answer("Fight here");
        Assert.Equal(("silverhorn", null), (standing.DefenseBackground, _game.Windows.TopModel));
    }

    [Fact]
    public void A_place_just_bought_stays_where_it_was_in_the_list()
    {
        _game.OnServer(player => player.Change(s => s.GameItems).Add("gold", 100));
        _game.EnterArena(tab: (int)PvpTab.DEFENSE);
        Answer("Change place");
        var places = (BackgroundSelector)_game.Windows.TopModel!;
        var (before, last) = (places.Slots.ToArray(), places.Slots[^1]);
        _game.Do(() => places.Choose(last).Forget());
        Answer("Buy");
        Assert.True(places.IsUnlocked(last));
        Assert.Equal(before, places.Slots);
    }

    [Fact]
    public void A_newcomer_is_led_to_his_first_fight_and_hears_of_the_rest_afterwards()
    {
        var tab = _game.EnterArena(isNew: true);
        Assert.Equal(tab.Standing.Opponents.Values.Min(opponent => opponent.DefenseTeam.TeamPower), tab.OpponentList.Items[0].DefenseTeam.TeamPower);
        GoOn(() => State.OnBoardProgress.GetProgress(ContentType.PVP_INFO) == (int)PvpBattleTabTutorialState.FIGHT);
        _game.Do(() => tab.OpponentList.Fight(tab.OpponentList.Items[0]));
        _game.Run(2);
        Assert.True(State.OnBoardProgress.IsCompleted(ContentType.PVP_INFO));
        _game.Click("Fight");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
        _game.Do(() => ((GenericBattlefieldPanel)_game.Panels.ActivePanel!).FinishBattle(BattleStatus.LOSS));
        while (_game.App.Get<NavigationManager>().CurrentElementName == ApplicationFeatures.PVP_BATTLE) // what it has brought, and how it went
        {
            _game.Until(() => _game.Texts().Contains("Onward"), limit: 600);
            _game.Run(3);
            Answer("Onward");
        }

        GoOn(() => State.OnBoardProgress.IsCompleted(ContentType.PVP_TABS));
        Assert.False(_game.App.Get<ObjectHighlighter2>().GetHighlightedObjects().Any());
    }

    [Fact]
    public void Who_is_asked_to_fight_may_go_back_instead()
    {
        _game.OnServer(player => player.Change(s => s.OnBoardProgress).SetTmpProgress(ContentType.PVP_INFO, (int)PvpBattleTabTutorialState.CURRENCY)); // he has heard the rest before
        _game.EnterArena(isNew: true);
        Assert.Contains(_game.Shown<PvpOpponentRow>().First().FightButton, _game.App.Get<ObjectHighlighter2>().GetHighlightedObjects());
        _game.Click("Back");
        _game.Run(2);
        Assert.NotEqual(ApplicationFeatures.PVP, _game.App.Get<NavigationManager>().CurrentElementName);
        Assert.True(State.OnBoardProgress.IsCompleted(ContentType.PVP_INFO));
    }

    /// <summary>The player reads and clicks.</summary>
    void GoOn(Func<bool> isOver)
    {
        for (int step = 0; step < 12 && !isOver(); step++)
        {
            _game.Run(4);
            _game.Click(_game.Texts().First(text => text is "Show me!" or "And then?" or "On I go!"));
        }
        _game.Run(1);
        Assert.True(isOver());
    }
}
