using Thornvale.Core.Net;

namespace Thornvale.Client.Tests.App;

public sealed class MaintenanceTests
{
    [Fact]
    public void Players_wait_for_the_server_and_come_back_by_themselves()
    {
        using var game = new RunningGame(online: true);
        game.Game.Hear(game.App, () => game.Server.Maintenance.Announce(TimeSpan.FromMinutes(5), TimeSpan.FromMinutes(2)));
        game.Until(() => game.Texts().Any(text => text.StartsWith("The server rests in ", StringComparison.Ordinal)));
        game.Do(() => game.App.Get<SignalBus>().Fire(new OnGamestateChangedSignal("hexmap/GetState"))); // a reply that was on its way says nothing of it

        game.Until(() => game.Automation.CurrentFeature == ApplicationFeatures.DISCONNECTED, limit: 400);
        game.Run(2);
        Assert.Contains("Back soon", game.Texts());
        Assert.False(game.App.Get<ApplicationNavigation>().GoBackEnabled);
        game.Do(game.App.Get<ApplicationLifeCycle>().DebugReconnectWithDisconnect); // it is gone indeed
        var connected = 0;
        game.App.Get<KivConnection>().OnConnectionStatusChanged += status => connected += status == ConnectionStatuses.CONNECTION_STATUS_READY ? 1 : 0;

        game.Until(() => !game.Automation.Loading && game.Automation.CurrentFeature != ApplicationFeatures.DISCONNECTED, limit: 300);
        Assert.True(game.App.Get<ApplicationNavigation>().GoBackEnabled);
        Assert.DoesNotContain("Back soon", game.Texts());
        game.Run(10);
        Assert.Equal(1, connected);
    }

    [Fact]
    public void A_connection_lost_before_it_begins_is_shown_and_comes_back()
    {
        using var game = new RunningGame(online: true);
        game.Game.Hear(game.App, () => game.Server.Maintenance.Announce(TimeSpan.FromMinutes(30), TimeSpan.FromMinutes(2)));
        game.Until(() => game.Texts().Any(text => text.StartsWith("The server rests in ", StringComparison.Ordinal)));
        game.WithoutServer(() => game.Until(() => game.Texts().Contains("Still there?")));
        game.Click("Try again");
        game.Until(() => !game.Texts().Contains("Still there?"));
        Assert.True(game.App.Get<ApplicationLifeCycle>().CheckConnectionStatus());
        game.TakeErrors();
    }

    [Fact]
    public void A_server_that_rests_for_longer_than_it_said_is_not_asked_again_and_again()
    {
        using var game = new RunningGame(online: true);
        var (panel, before) = (game.App.Get<ServerMaintenancePanel>(), game.Automation.CurrentFeature);
        void End(int seconds)
        {
            panel.FinishTimestamp = game.App.Get<IServerClock>().CurrentServerTime + seconds;
            game.Do(panel.Finished);
        }

        End(-10);
        game.Run(.5);
        Assert.Equal(before, game.Automation.CurrentFeature);
        End(1);
        game.Until(() => game.Automation.CurrentFeature == ApplicationFeatures.LOADING_SCREEN);
    }

    [Fact]
    public void One_that_nobody_announced_looks_like_one()
    {
        using var game = new RunningGame(online: true);
        var processing = game.App.Get<ProcessingPanelHelper>();
        game.Do(() => processing.During(() => new TaskCompletionSource<int>().Task).Forget()); // his last click is not answered any more
        game.Do(() => game.App.Get<SignalBus>().Fire(new MaintananceModeStart(game.App.Get<IServerClock>().CurrentServerTime + 60)));
        game.Until(() => game.Automation.CurrentFeature == ApplicationFeatures.DISCONNECTED);
        game.Run(3);
        Assert.Contains("Back soon", game.Texts());
        Assert.DoesNotContain("Still there?", game.Texts());
        game.Click("Try again");
        game.Run(2);
        Assert.DoesNotContain("Back soon", game.Texts());
    }

    [Fact]
    public void Whoever_opens_the_game_meanwhile_comes_in_when_the_server_is_back()
    {
        using var game = new RunningGame(online: true);
        game.Game.Hear(game.App, () => game.Server.Maintenance.Announce(TimeSpan.Zero, TimeSpan.FromSeconds(40)));
        game.Until(() => game.Automation is { CurrentFeature: ApplicationFeatures.DISCONNECTED, FeatureTransition: false });
        game.Reopen();
        Assert.NotEqual(ApplicationFeatures.DISCONNECTED, game.Automation.CurrentFeature);
    }
}
