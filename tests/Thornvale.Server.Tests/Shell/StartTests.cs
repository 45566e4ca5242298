using Thornvale.Client.App;
using Thornvale.Client.Services.Localization;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net;
using Thornvale.Core.Shared.Signals;
using Thornvale.Server.Routes;
using Thornvale.Server.Storage;
using static Thornvale.Client.App.ApplicationLifeCycle;

namespace Thornvale.Server.Tests.Shell;

/// <summary>The way from a cold start into the game, whatever happens to the server or the disk meanwhile.</summary>
public sealed class StartTests : IDisposable
{
    readonly RunningShell _shell = new();

    void AssertInTheGame()
    {
        Assert.Equal("Well met!", _shell.App.Get<LocalizationManager>().GetText("hello"));
        Assert.Equal(1, _shell.App.Get<Gamestate>().Commander.Level);
        Assert.NotEmpty(_shell.App.Get<GameConfig>().VersionHash!);
        Assert.False(_shell.LifeCycle.IsConnectionFailed);
    }

    [Fact]
    public void The_game_gets_all_it_needs_from_the_server_and_keeps_what_stays_right()
    {
        Assert.Equal("ResultType.Success", _shell.Load().ToString());
        AssertInTheGame();
        _shell.AwaitReal(() => _shell.Settings.Has("config_version_hash") && _shell.Settings.Has("translation_version_hash_en"));

        _shell.Launch();
        Assert.True(_shell.Load().Success);
        AssertInTheGame();
        Assert.DoesNotContain(_shell.Talk, line => line.Contains("application/GetConfig"));

        foreach (var file in Directory.GetFiles(_shell.Cache)) File.WriteAllText(file, File.ReadAllText(file)[3..]);
        _shell.Launch();
        Assert.True(_shell.Load().Success);
        AssertInTheGame();
        Assert.Contains(_shell.Talk, line => line.Contains("application/GetConfig"));
        Assert.Empty(_shell.Errors);
    }

    [Fact]
    public void A_full_disk_keeps_nobody_out()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_shell.Cache)!);
        File.WriteAllText(_shell.Cache, "no folder can be made here");
        for (var start = 0; start < 2; start++)
        {
            Assert.True(_shell.Load().Success);
            AssertInTheGame();
            _shell.Launch();
        }
    }

    /// <param name="delay">Between the other one's sign-in, which ends this session, and its connection.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_window_that_is_still_loading_gives_way_to_another_one(double delay)
    {
        TestClient? other = null;
        var isTold = false;
        _shell.App.Get<KivConnection>().OnConnectionStatusChanged += status =>
        {
            isTold |= status == ConnectionStatuses.CONNECTION_STATUS_DISCONNECTED_OTHER_INSTANCE;
            if (status != ConnectionStatuses.CONNECTION_STATUS_READY || other != null) return;
            var installation = _shell.App.Get<UserAccount>().InstallationId!;
            other = Task.Run(() => TestClient.SignIn(_shell.Server, installation, connect: false)).GetAwaiter().GetResult();
            if (delay == 0) Connect();
            else _shell.Game.Loop.Post(async () => { await _shell.Game.Loop.Delay(delay); Connect(); });
        };
        _shell.Load();
        _shell.Run(60);
        Assert.False(_shell.Connected);
        ResultType result = default;
        _shell.Run(async () => result = await _shell.LifeCycle.WaitForServerInit());
        Assert.Equal(ConnectionLifeCycle.PlaysElsewhere, result.ErrorCode);
        other!.Dispose();
        _shell.Run(_shell.LifeCycle.FullReconnect);
        AssertInTheGame();

        void Connect()
        {
            Task.Run(() => other.Handshake()).GetAwaiter().GetResult();
            var waits = _shell.Game.Loop.WaitsOutside;
            _shell.Game.Loop.WaitsOutside = () => !isTold || waits?.Invoke() == true; // until then seconds would pass in a blink, and it would sign in anew
        }
    }

    [Fact]
    public void Without_a_server_the_player_learns_why_and_a_reconnect_brings_him_in()
    {
        _shell.StopServer();
        var states = new List<OnConnectionStateChangedSignal.StateType>();
        _shell.App.Get<SignalBus>().Subscribe<OnConnectionStateChangedSignal>(signal => states.Add(signal.State));
        var failedEarly = false;
        _shell.Game.Loop.Post(async () =>
        {
            await _shell.Game.Loop.Delay(17);
            failedEarly = _shell.LifeCycle.IsConnectionFailed;
        });
        var result = _shell.Load();
        Assert.Equal((ErrorCategory.NETWORK_UNAVAILABLE, 1), (result.ErrorCategory, result.ErrorCode));
        Assert.Equal((false, true), (failedEarly, _shell.LifeCycle.IsConnectionFailed));
        Assert.Equal([OnConnectionStateChangedSignal.StateType.DISCONNECTED], states);

        _shell.StartServer();
        _shell.Run(_shell.LifeCycle.FullReconnect);
        _shell.Run(async () => result = await _shell.LifeCycle.WaitForServerInit());
        Assert.True(result.Success);
        AssertInTheGame();
    }

    [Fact]
    public void Who_comes_to_a_full_disk_is_told()
    {
        _shell.Run(() => _shell.Server.Get<Database>().Write(connection => connection.Run("PRAGMA max_page_count = 1"))); // no more than it has
        Assert.Equal(AppearanceType.DISK_FULL, new DisconnectedPanel(null!, new("https://game.example")) { ErrorCode = _shell.Load().ErrorCode }.Appearance);
    }

    [Theory]
    [InlineData(ServerError.INTERNAL_ERROR, AppearanceType.SMTH_WRONG)]
    [InlineData(ServerError.DISK_FULL, AppearanceType.DISK_FULL)]
    public void What_fails_on_the_server_is_not_blamed_on_the_network(ServerError error, AppearanceType told) =>
        Assert.Equal(told, new DisconnectedPanel(null!, new("https://game.example")) { ErrorCode = (int)error }.Appearance);

    [Theory]
    [InlineData(true, AppearanceType.TOWER)]
    [InlineData(false, AppearanceType.NO_INTERNET)]
    public void A_server_that_is_away_is_not_blamed_on_the_network_either(bool hasNetwork, AppearanceType told) =>
        Assert.Equal(told, new DisconnectedPanel(null!, new("https://game.example")) { ErrorCode = 1, HasNetwork = hasNetwork }.Appearance);

    [Theory]
    [InlineData("http://127.0.0.1:9000", AppearanceType.DAMAGED)]
    [InlineData("https://game.example", AppearanceType.TOWER)]
    public void Pictures_that_this_computer_does_not_have_are_missing_from_the_game(string server, AppearanceType told) =>
        Assert.Equal(told, new DisconnectedPanel(null!, new(server)) { ErrorCode = -21 }.Appearance);

    [Theory]
    [InlineData("GET http://127.0.0.1:*/health")]
    [InlineData("/auth/installation_id")]
    [InlineData("Trying to connect")]
    [InlineData("KIV Send: application/ClientVersion")]
    [InlineData("KIV Send: application/GetTranslations")]
    [InlineData("KIV Receive: application/GetConfig")]
    [InlineData("KIV Send: application/CheckLogicReload")]
    [InlineData("/assets_url")]
    public void A_server_that_dies_during_the_start_and_comes_back_brings_the_player_in(string moment)
    {
        var died = false;
        _shell.LineWritten += line =>
        {
            if (died || !System.Text.RegularExpressions.Regex.IsMatch(line, System.Text.RegularExpressions.Regex.Escape(moment).Replace("\\*", "\\d+"))) return;
            died = true;
            _shell.StopServer();
            _shell.Game.Loop.Post(async () =>
            {
                await _shell.Game.Loop.Delay(5);
                _shell.StartServer();
            });
        };
        _shell.Load();
        _shell.Until(() => _shell.Connected && _shell.LifeCycle.IsSystemInitialized(SubSystem.ASSET_BUNDLE));
        Assert.True(died);
        AssertInTheGame();
    }

    public void Dispose() => _shell.Dispose();
}
