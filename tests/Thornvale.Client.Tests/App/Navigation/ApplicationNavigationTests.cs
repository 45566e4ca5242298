using Autofac;
using static Thornvale.Client.Ui.Navigation.ApplicationFeatures;

namespace Thornvale.Client.Tests.App.Navigation;

/// <summary>Features without anything to see.</summary>
public sealed class PlainFeatures : IFeatureModule
{
    sealed class Entry(string name) : FeatureEntryBase(name);

    public void Install(ContainerBuilder services)
    {
    }

    public IEnumerable<IFeatureEntry> Features => new[] { LOBBY, HEROES, SHOP, EVENTS, COMPETITION_BATTLE, CALENDARS, REGION_MAP }.Select(name => new Entry(name));
    public IEnumerable<Destination> Ways => [Destinations.Guilds];
}

public sealed class ApplicationNavigationTests : IDisposable
{
    readonly RunningGame _game = new();

    ApplicationNavigation Navigation => _game.App.Get<ApplicationNavigation>();
    string Current => _game.App.Get<NavigationManager>().CurrentElementName!;

    string Go(string feature, object? parameters = null)
    {
        _game.Game.Loop.Run(() => Navigation.GoToFeature(feature, parameters));
        return Current;
    }

    string Back()
    {
        _game.Game.Loop.Run(Navigation.GoBackAsync);
        return Current;
    }

    [Fact]
    public void Going_back_leads_the_same_way_and_ends_in_the_lobby()
    {
        string[] way = [Go(LOBBY), Go(HEROES, 1), Go(SHOP), Back(), Back(), Back()];
        Assert.Equal([LOBBY, HEROES, SHOP, HEROES, LOBBY, LOBBY], way);
    }

    [Fact]
    public void What_has_waited_elsewhere_does_not_follow_into_the_lobby()
    {
        Go(HEROES);
        _game.Do(() => Navigation.ShowNext(SHOP));
        string[] way = [Go(LOBBY), Back()];
        Assert.Equal([LOBBY, LOBBY], way);
    }

    [Fact]
    public void What_may_pop_up_on_one_screen_may_not_on_the_next()
    {
        var news = _game.App.Get<WindowNotificationsManager>();
        Go(SHOP);
        _game.Do(() => news.AllowedNotification = [NotificationType.NEWS]);
        Go(HEROES);
        Assert.Empty(news.AllowedNotification);
    }

    [Fact]
    public void Some_features_are_not_come_back_to()
    {
        string[] way = [Go(LOBBY), Go(COMPETITION_BATTLE), Go(EVENTS), Back()];
        Assert.Equal([LOBBY, COMPETITION_BATTLE, EVENTS, LOBBY], way);
    }

    [Fact]
    public void A_prize_of_the_calendar_is_offered_once_before_the_lobby()
    {
        _game.App.Get<Gamestate>().Calendars.Calendars.Add(new());
        _game.Do(() => Navigation.ShowNext(SHOP)); // what has waited elsewhere does not come with it
        string[] way = [Go(LOBBY), Back(), Go(HEROES), Go(LOBBY)];
        Assert.Equal([CALENDARS, LOBBY, HEROES, LOBBY], way);
    }

    [Fact]
    public void Whoever_goes_on_instead_of_home_comes_back_step_by_step()
    {
        _game.App.Get<Gamestate>().Calendars.Calendars.Add(new());
        string[] way = [Go(LOBBY), Go(HEROES), Go(SHOP), Back(), Back(), Back()];
        Assert.Equal([CALENDARS, HEROES, SHOP, HEROES, CALENDARS, LOBBY], way);
    }

    [Fact]
    public void A_blocked_way_back_stops_the_player_but_not_a_screen_that_ends()
    {
        Go(LOBBY);
        Go(HEROES);
        var (dialog, connection) = (Navigation.BlockGoBack(), Navigation.BlockGoBack());
        _game.Do(Navigation.HardwareGoBack);
        _game.Do(() => Navigation.GoBackAsync().Forget());
        dialog.Dispose();
        _game.Run(1);
        Assert.Equal(HEROES, Current);
        connection.Dispose();
        _game.Run(1);
        Assert.Equal(LOBBY, Current);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_goes_back_while_his_choice_is_stored_goes_one_step(bool himself)
    {
        Go(LOBBY);
        Go(HEROES);
        Go(SHOP);
        var answer = new TaskCompletionSource<Result>();
        _game.Do(() => Navigation.GoBackAfter(() => answer.Task).Forget());
        if (himself) Back();
        _game.Do(() => answer.SetResult(Result.Ok));
        _game.Run(1);
        Assert.Equal(HEROES, Current);
    }

    [Theory]
    [InlineData(HEROES, LOGOUT, ApplicationNavigation.CANT_NAVIGATE_ANYWHERE)]
    [InlineData(GUILDS, LOBBY, ApplicationNavigation.FEATURE_LOCKED)]
    [InlineData(HEROES, LOBBY, null)]
    public void A_feature_opens_when_the_player_may_go_there(string feature, string from, int? error)
    {
        Go(from);
        _game.Do(() => Assert.Equal(error, Navigation.TryOpenFeature(feature).Error?.Code));
        _game.Run(1);
        Assert.Equal(error == null ? feature : from, Current);
    }

    [Fact]
    public void A_link_waits_until_it_can_be_followed()
    {
        Go(LOGOUT);
        _game.Do(() => Navigation.DeepLinkActivated("app-qx://open/Heroes"));
        _game.Run(1);
        Assert.Equal(LOGOUT, Current);
        _game.Do(() => _game.App.Get<LogoutPanel>().Continue().Forget());
        _game.Until(() => Current == HEROES);
    }

    public void Dispose() => _game.Dispose();
}
