using Thornvale.Client.Services.Calendars;
using Thornvale.Server;
using Thornvale.Social.Calendars;

namespace Thornvale.Social.Tests;

/// <summary>What a player does each day, with the real server.</summary>
public sealed class DaysTests : IDisposable
{
    readonly RunningGame _game = new(online: true, calendars: true);

    public void Dispose() => _game.Dispose();

    Gamestate State => _game.App.Get<Gamestate>();
    string? Current => _game.App.Get<NavigationManager>().CurrentElementName;

    void Open(Action<ApplicationNavigation> open, string words)
    {
        _game.Do(() => open(_game.App.Get<ApplicationNavigation>()));
        _game.Until(() => _game.Texts().Contains(words) && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(.5);
    }

    void HaveAllGifts()
    {
        _game.OnServer(player => player.Change(s => s.Calendars).Calendars.ForEach(calendar => calendar.Claimed = true));
        _game.HearNews();
        _game.Until(() => !_game.App.Get<CalendarsService>().HasPrizeToClaim());
    }

    [Fact]
    public void Todays_gifts_are_taken_one_after_the_other_and_then_the_player_is_free()
    {
        Open(navigation => navigation.OpenCalendars(), "Take the gift");
        var (panel, coins) = (_game.App.Get<CalendarsPanel>(), State.GameItems.GetAmount("coin"));
        Assert.Equal(CalendarType.WEEKLY, panel.ActiveCalendarPanel.CalendarType);
        _game.Game.Input.Click(_game.Shown<DailyRewardSlotPresenter>().ElementAt(1).Object);
        _game.Until(() => _game.Windows is { TopModel: not null, TransitionInProgress: false });
        _game.Do(() => _game.App.Get<ApplicationNavigation>().HardwareGoBack()); // closes the window
        _game.Until(() => _game.Windows.TopModel == null);
        _game.Run(1);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().HardwareGoBack());
        _game.Click("Playtime");
        _game.Run(1);
        Assert.Equal((ApplicationFeatures.CALENDARS, CalendarType.WEEKLY), (Current, panel.ActiveCalendarPanel.CalendarType));

        _game.Click("Take the gift");
        _game.Until(() => panel.ActiveCalendarPanel.CalendarType == CalendarType.MONTHLY);
        Assert.Equal(coins + 1000, State.GameItems.GetAmount("coin"));
        _game.Run(1);
        _game.Click("Take the gift");
        _game.Until(() => _game.Texts().Contains("Tomorrow"));
        _game.Run(1); // enough to see what it will be
        Assert.Equal(ApplicationFeatures.CALENDARS, Current);
        _game.Until(() => Current == ApplicationFeatures.LOBBY);
        Assert.False(_game.App.Get<CalendarsService>().HasPrizeToClaim());
    }

    [Fact]
    public void Whoever_looks_at_a_coming_gift_goes_home_when_he_has_seen_it()
    {
        _game.OnServer(player => player.Change(s => s.Calendars).Calendars[0].Claimed = true);
        _game.HearNews();
        Open(navigation => navigation.OpenCalendars(), "Take the gift");
        _game.Click("Take the gift");
        _game.Until(() => _game.Texts().Contains("Tomorrow"));
        _game.Game.Input.Click(_game.Shown<DailyRewardSlotPresenter>().ElementAt(1).Object);
        _game.Run(5);
        Assert.Equal(ApplicationFeatures.CALENDARS, Current);
        Assert.NotNull(_game.Windows.TopModel);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().HardwareGoBack());
        _game.Until(() => Current == ApplicationFeatures.LOBBY);
    }

    [Fact]
    public void Whoever_is_led_away_while_he_takes_a_gift_can_come_back()
    {
        Open(navigation => navigation.OpenCalendars(), "Take the gift");
        _game.Click("Take the gift");
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes());
        _game.Until(() => Current == ApplicationFeatures.HEROES);
        _game.Until(() => !_game.App.Get<CalendarsPanel>().IsBusy); // the next one waits
        _game.Run(1);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().HardwareGoBack());
        _game.Until(() => Current == ApplicationFeatures.CALENDARS);
    }

    [Fact]
    public void A_refused_gift_says_why_and_sets_the_player_free()
    {
        Open(navigation => navigation.OpenCalendars(), "Take the gift");
        _game.OnServer(player => player.State.Calendars.Calendars.ForEach(calendar => calendar.Claimed = true));
        _game.Click("Take the gift");
        _game.Until(() => _game.Windows.TopModel != null);
        Assert.True(_game.App.Get<CalendarsPanel>().TabsOpen);
        _game.Do(() => _game.Windows.Clear().Forget());
        _game.Until(() => _game.Windows.TopModel == null);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().HardwareGoBack());
        _game.Until(() => Current == ApplicationFeatures.LOBBY);
    }

    [Fact]
    public void A_mission_that_is_done_pays_and_lights_a_lantern()
    {
        _game.OnServer(player => player.Did("spend_resource", 40, "default_energy"));
        Open(navigation => navigation.OpenMissions(new()), "Spend 40 energy");
        var gems = State.GameItems.GetAmount("gold");
        _game.OnServer(player => player.Change(s => s.DailyMissions).Missions[0].Prizes[0].Amount = 777); // the same mission may pay more on another day
        _game.HearNews();
        _game.Until(() => _game.Texts().Contains("Take") && _game.Texts().Any(text => text.Contains("777")));
        _game.Click("Take");
        _game.Until(() => State.GameItems.GetAmount("gold") > gems);
        _game.Until(() => _game.Texts().Contains("1/8"));
    }

    [Fact]
    public void A_new_day_finds_whoever_is_still_there()
    {
        HaveAllGifts();
        Open(navigation => navigation.OpenCalendars(), "Good company");
        _game.Until(() => _game.Texts().Contains("Take the gift"), limit: 5 * 3600);
        Assert.Equal((CalendarType.WEEKLY, 2), (_game.App.Get<CalendarsPanel>().ActiveCalendarPanel.CalendarType, State.Calendars.Calendars[0].Day));
        Assert.True(State.PlaytimeRewards.SyncedTime < 60);

        Open(navigation => navigation.OpenMissions(new()), "Win 5 battles");
        var reset = State.DailyMissions.ResetTimestamp;
        _game.Game.Loop.Run(() => _game.Server.Get<GameClock>().GoToTomorrow());
        _game.Until(() => State.DailyMissions.ResetTimestamp > reset, limit: 120);
    }

    [Fact]
    public void A_hero_from_the_calendar_introduces_himself_before_the_next_gift()
    {
        HaveAllGifts();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenLobby());
        _game.Until(() => Current == ApplicationFeatures.LOBBY);
        _game.Run(1);
        Open(navigation => navigation.GoToFeature(ApplicationFeatures.INBOX).Forget(), "News");
        _game.OnServer(player =>
        {
            player.Change(s => s.Calendars).Calendars.ForEach(calendar => calendar.Claimed = false);
            player.State.Calendars.Calendars[0].Day = 2;
        });
        _game.HearNews();
        _game.Until(() => State.Calendars.Calendars[0].Day == 2);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().HardwareGoBack()); // the calendar stands in the way home
        _game.Until(() => _game.Texts().Contains("Mother Thaw"));
        _game.Run(.5);
        _game.Click("Take the gift");
        _game.Until(() => Current == ApplicationFeatures.NEW_HERO_NOTIFICATION);
        _game.Run(6);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Until(() => Current == ApplicationFeatures.CALENDARS
            && _game.App.Get<CalendarsPanel>().ActiveCalendarPanel is { CalendarType: CalendarType.MONTHLY, CanClaim: true });
    }

    [Fact]
    public void Five_minutes_of_company_are_worth_something()
    {
        HaveAllGifts();
        Open(navigation => navigation.OpenCalendars(), "Good company");
        Assert.Contains(_game.Texts(), text => text.StartsWith("Tomorrow, in", StringComparison.Ordinal));
        _game.Until(() => _game.Texts().Contains("Take"), limit: 305);
        _game.Run(1);
        Assert.InRange(State.PlaytimeRewards.SyncedTime, 300, 310); // every icon knows of it by now
        var energy = State.GameItems.GetAmount("default_energy");
        _game.Click("Take");
        _game.Until(() => State.GameItems.GetAmount("default_energy") == energy + 4);
        var playtime = _game.App.Get<PlaytimeRewardsService>();
        Assert.Equal((true, false, true), (playtime.IsRewardClaimed(1), playtime.AreAnyRewardsToClaim(), playtime.GetNextReward() != null));
        Assert.InRange(playtime.OverallDailySessionTime, 300, 310);
        Open(navigation => navigation.OpenLobby(), "Campaign");
        _game.Run(2);
        Assert.DoesNotContain(_game.Texts(), text => text.StartsWith("Thank you for playing", StringComparison.Ordinal));
    }

    [Fact]
    public void Whoever_closes_the_window_sees_what_he_can_look_forward_to()
    {
        HaveAllGifts();
        Open(navigation => navigation.OpenLobby(), "Campaign");
        Task? farewell = null;
        _game.Do(() => farewell = _game.Game.Farewell!());
        _game.Until(() => _game.Texts().Contains("While you are away") && _game.Texts().Contains("A new day, a new gift"));
        Assert.False(farewell!.IsCompleted);
        _game.Until(() => farewell.IsCompleted, limit: 4);
    }
}
