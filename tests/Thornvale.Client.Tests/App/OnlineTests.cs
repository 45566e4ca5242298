using Thornvale.Client.Tests.App.Navigation;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Rest;
using Thornvale.Server.Players;

namespace Thornvale.Client.Tests.App;

public sealed class OnlineTests
{
    [Fact]
    public void A_new_player_comes_from_the_first_frame_into_the_game()
    {
        using var game = new RunningGame(online: true);
        Assert.Equal(1, game.App.Get<Gamestate>().Commander.Level);
    }

    [Fact]
    public void A_guest_goes_on_in_no_other_world_than_that_of_his_host()
    {
        using var game = new RunningGame(online: true);
        Assert.Equal((true, false), (Finds(game.Server.Get<Tokens>().World), Finds("another")));

        bool Finds(string world)
        {
            var (found, api) = (false, new GameApiLifeCycle(game.App.Get<HealthCheckApi>(), new() { HostWorld = () => world },
                game.App.Get<SignalBus>(), game.App.Get<AnalyticsManager>()));
            game.Game.Loop.Run(async () => found = (await api.CheckHealth(default)).Success);
            return found;
        }
    }

    [Fact]
    public void Whoever_minimises_the_window_while_the_game_connects_comes_back_to_one_that_goes_on()
    {
        using var game = new RunningGame(online: true);
        var (lifeCycle, connection) = (game.App.Get<ApplicationLifeCycle>(), game.App.Get<KivConnection>());
        game.Do(() => lifeCycle.QuickReconnect().Forget());
        game.Until(() => connection.Ready && !lifeCycle.CheckConnectionStatus());
        game.Do(lifeCycle.Pause);
        game.Do(lifeCycle.Resume);
        game.Until(lifeCycle.CheckConnectionStatus, limit: 10);
    }

    [Fact]
    public void A_scene_that_fails_leaves_the_player_a_way_on()
    {
        using var game = new RunningGame(online: true);
        var harbour = game.App.Get<HarbourElement>();
        harbour.Storm = true;
        game.Do(() => game.App.Get<ApplicationNavigation>()
            .MoveTo(ApplicationFeatures.LOADING_SCREEN, new LoadingScreenParameters { LoadScenes = ["HarbourScene"] }).Forget());
        game.Until(() => game.Automation.CurrentFeature == ApplicationFeatures.DISCONNECTED);
        Assert.NotEmpty(game.TakeErrors());
        game.Run(2);

        game.Click("Try again");
        game.Until(() => !game.Automation.Loading && game.Automation.CurrentFeature == ApplicationFeatures.LOBBY);
    }
}
