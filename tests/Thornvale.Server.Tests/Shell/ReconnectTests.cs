using Thornvale.Client.App;
using Thornvale.Client.Services.Localization;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Messages;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared.Signals;
using static Thornvale.Core.Shared.Signals.OnConnectionStateChangedSignal;

namespace Thornvale.Server.Tests.Shell;

/// <summary>A game that runs, and a server that goes and comes.</summary>
public sealed class ReconnectTests : IDisposable
{
    readonly RunningShell _shell = new();
    readonly List<StateType> _states = [];

    public ReconnectTests()
    {
        Assert.True(_shell.Load().Success);
        _shell.App.Get<SignalBus>().Subscribe<OnConnectionStateChangedSignal>(signal => _states.Add(signal.State));
    }

    /// <summary>An action of the player whose reply is lost with the connection.</summary>
    Task<MessageResult> Act(int mark) =>
        _shell.App.Get<SetGamePropertiesMessage>().SendAsync(new() { GameProperties = new() { ["mark"] = mark } });

    int Mark => _shell.App.Get<Gamestate>().GameProperties.GetInt("mark");

    [Theory]
    [InlineData(1)]
    [InlineData(15)]
    public void After_a_short_loss_everything_goes_on_and_nothing_acts_twice(double seconds)
    {
        var first = Act(1);
        _shell.LoseServer();
        var second = Act(2);
        _shell.Run(seconds);
        _shell.StartServer();
        _shell.Until(() => _shell.Connected);
        _shell.Run(async () => Assert.Equal((0, 0), ((await first).Code, (await second).Code)));
        Assert.Equal(2, Mark);
        Assert.Equal([StateType.RECONNECTING, StateType.READY], _states);
    }

    [Fact]
    public void After_a_long_loss_the_player_is_asked_and_whoever_waited_is_told()
    {
        _shell.LoseServer();
        var lost = Act(1);
        _shell.Run(300);
        Assert.Equal([StateType.RECONNECTING, StateType.DISCONNECTED], _states);

        _shell.StartServer();
        _shell.Run(_shell.LifeCycle.FullReconnect);
        Assert.Equal([StateType.RECONNECTING, StateType.READY], _states[2..]);
        _shell.Run(async () => Assert.Equal(MessageResult.Cancelled, (await lost).Code));
        Assert.Equal(0, Mark);
    }

    /// <summary>Then the client counts its requests anew, which the old session would take for others of long ago.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(300)] // he has to try again
    public void Whoever_starts_anew_while_the_game_reconnects_comes_in(double away)
    {
        _shell.Run(async () => { for (var mark = 0; mark < 110; mark++) await Act(mark); });
        _shell.LoseServer();
        _shell.Run(1);
        _shell.Do(() =>
        {
            _shell.App.Get<RequestId>().ClearCounter();
            _ = _shell.LifeCycle.FullReconnect();
        });
        _shell.Run(away);
        _shell.StartServer();
        if (away > 0) _shell.Run(_shell.App.Get<SoftDisconnectPanel>().Reconnect);
        _shell.Run(async () => Assert.True((await _shell.LifeCycle.WaitForServerInit()).Success));
        _shell.Run(async () => Assert.True((await Act(1)).Success));
    }

    [Fact]
    public void Whoever_starts_anew_twice_after_a_long_loss_comes_in()
    {
        _shell.LoseServer();
        _shell.Run(300);
        _shell.StartServer();
        _shell.Do(() =>
        {
            _ = _shell.LifeCycle.FullReconnect();
            _ = _shell.LifeCycle.FullReconnect();
        });
        _shell.Run(async () => Assert.True((await _shell.LifeCycle.WaitForServerInit()).Success));
    }

    [Fact]
    public void Whoever_comes_back_after_a_long_loss_learns_what_came_of_his_last_click()
    {
        var last = Act(1);
        _shell.LoseServer();
        _shell.Run(300);
        _shell.StartServer();
        _shell.Run(_shell.App.Get<SoftDisconnectPanel>().Reconnect);
        _shell.Run(async () => Assert.True((await last).Success));
        Assert.Equal(1, Mark);
    }

    [Fact]
    public void A_session_that_has_ended_is_replaced_by_a_new_one()
    {
        var old = _shell.App.Get<UserAccount>().ServerInfo;
        _shell.Run(async () => await _shell.App.Get<Core.Net.Rest.AccountApi>().AuthInstallationId(_shell.App.Get<UserAccount>().InstallationId!, default));
        _shell.App.Get<KivConnection>().DebugDisconnect();
        _shell.Until(() => _shell.Connected);
        Assert.NotEqual(old.SessionId, _shell.App.Get<UserAccount>().ServerInfo.SessionId);
        _shell.Run(async () => Assert.True((await Act(1)).Success));
    }

    [Fact]
    public void Whoever_plays_somewhere_else_is_not_thrown_out_again()
    {
        TestClient? other = null;
        _shell.Run(async () => other = await TestClient.SignIn(_shell.Server, _shell.App.Get<UserAccount>().InstallationId!));
        _shell.Until(() => _states.Count > 0);
        _shell.Run(60);
        Assert.Equal([StateType.DISCONNECTED], _states);
        ApplicationLifeCycle.ResultType start = default;
        _shell.Run(async () => start = await _shell.LifeCycle.WaitForServerInit()); // the terms were read meanwhile
        Assert.Equal(AppearanceType.ELSEWHERE, new DisconnectedPanel(null!, new("https://game.example")) { ErrorCode = start.ErrorCode }.Appearance);
        other!.Dispose();
        _shell.Run(_shell.LifeCycle.FullReconnect);
        Assert.Equal((true, false), (_shell.Connected, _shell.LifeCycle.IsConnectionFailed));
    }

    [Fact]
    public void A_new_world_is_loaded_at_once_or_after_the_next_reconnect()
    {
        var texts = _shell.App.Get<LocalizationManager>();
        _shell.Hear(() => _shell.Server.Reload(RunningServer.Content("Good day!")));
        _shell.Until(() => texts.GetText("hello") == "Good day!");
        _shell.Run(1);
        Assert.Empty(_states); // the player goes on with what he does

        _shell.StopServer();
        _shell.StartServer("Good night!");
        _shell.Until(() => texts.GetText("hello") == "Good night!");
    }

    [Fact]
    public void Maintenance_is_announced_and_waited_for()
    {
        var manager = _shell.App.Get<ServerMaintenanceManager>();
        _shell.Hear(() => _shell.Server.Maintenance.Announce(TimeSpan.FromMinutes(1), TimeSpan.FromMinutes(2)));
        _shell.Until(() => manager.AnnouncedStart != null);
        _shell.Until(() => _states.Count > 0);
        Assert.Equal((null, StateType.DISCONNECTED), (manager.AnnouncedStart, _states[0]));
        _shell.StopServer();
        _shell.StartServer();
        _shell.Run(150);
        Assert.Single(_states); // its screen comes back when it is over, and nobody else

        _shell.Run(_shell.LifeCycle.FullReconnect);
        Assert.Equal([StateType.RECONNECTING, StateType.READY], _states[1..]);
    }

    [Fact]
    public void A_server_that_was_back_early_is_not_waited_for_again()
    {
        _shell.Hear(() => _shell.Server.Maintenance.Announce(TimeSpan.FromMinutes(1), TimeSpan.FromHours(2)));
        _shell.Until(() => _states.Count > 0);
        _shell.StopServer();
        _shell.StartServer();
        _shell.Run(_shell.LifeCycle.FullReconnect); // the player doesn't wait
        Assert.True(_shell.Connected);
        _shell.LoseServer();
        _shell.StartServer();
        _shell.Until(() => _shell.Connected, 60);
    }

    [Fact]
    public void A_server_that_has_become_too_new_asks_for_an_update_and_no_more()
    {
        var refusals = new List<ApplicationLifeCycle.ErrorCategory>();
        _shell.LifeCycle.OnVersionRefused += result => refusals.Add(result.ErrorCategory);
        _shell.Run(1); // nothing is on its way: a refused game would wait for the reply
        _shell.LoseServer();
        _shell.StartServer(oldestClient: new(99, 0));
        _shell.Until(() => refusals.Count > 0);
        _shell.Run(120);
        Assert.Equal([ApplicationLifeCycle.ErrorCategory.INVALID_VERSION], refusals);
        Assert.False(_shell.Connected);
    }

    [Fact]
    public void A_minimised_game_rests_and_comes_back()
    {
        _shell.Do(_shell.LifeCycle.Pause);
        var waiting = Act(1);
        _shell.Run(100);
        Assert.Empty(_states); // nothing counts as lost while nobody looks
        _shell.Do(_shell.LifeCycle.Resume);
        _shell.Run(async () => Assert.True((await waiting).Success));

        _shell.Do(_shell.LifeCycle.Pause);
        _shell.StopServer();
        _shell.StartServer();
        _shell.Run(31 * 60);
        _shell.Do(_shell.LifeCycle.Resume);
        var session = _shell.App.Get<UserAccount>().ServerInfo.SessionId;
        _shell.Until(() => _shell.App.Get<UserAccount>().ServerInfo.SessionId != session && _shell.Connected);
    }

    public void Dispose() => _shell.Dispose();
}
