using Thornvale.Core.Net.Rest;

namespace Thornvale.DevTools.Tests;

/// <summary>A developer goes from server to server, and from player to player.</summary>
public sealed class LoginTests : IDisposable
{
    readonly RunningGame _game = new(online: true, developer: new(true));
    readonly TestServer _other;

    public LoginTests() => _other = new(_game.App.Get<TimeProvider>(), calendars: false, lessons: false, developer: false);

    DebugLoginWindow Login => _game.App.Get<DebugLoginWindow>();
    UserAccount Account => _game.App.Get<UserAccount>();
    (string, int) Player => (Account.InstallationId!, Account.UserId);
    int Mark => _game.App.Get<Gamestate>().GameProperties.GetInt("mark");

    void SetMark(int mark) => _game.Game.Loop.Run(async () =>
        Assert.True((await _game.App.Get<SetGamePropertiesMessage>().SendAsync(new() { GameProperties = new() { ["mark"] = mark } })).Success));

    void Connect()
    {
        if (_game.Windows.TopModel == null) _game.Do(() => _game.Windows.Push(Login).Forget());
        _game.Run(1);
        _game.Click("Connect");
        _game.Until(() => _game.App.Get<NavigationManager>().CurrentElementName == ApplicationFeatures.LOADING_SCREEN);
        _game.Until(() => !_game.Automation.Loading);
        Assert.Equal(Account.UserId, _game.App.Get<Gamestate>().HeroId);
    }

    [Fact]
    public void Whoever_goes_to_another_server_and_back_finds_both_players_as_they_were()
    {
        SetMark(1);
        var first = Player;
        Login.OnIPChanged(_other.Address);
        Login.OnUseLocalServerClicked();
        Connect();
        Assert.Equal((0, _other.Address), (Mark, _game.App.Get<GameApiConfig>().HostName));
        SetMark(2);
        var second = Player;

        Login.OnUseLocalServerClicked();
        Connect();
        Assert.Equal((1, first), (Mark, Player));
        Login.OnUseLocalServerClicked();
        Connect();
        Assert.Equal((2, second), (Mark, Player));

        _game.Reopen(); // a typed address is for one run
        Assert.Equal((1, first), (Mark, Player));
    }

    [Fact]
    public void The_user_shown_is_the_one_who_plays_next()
    {
        var first = Player;
        Connect(); // as a new one
        Assert.NotEqual(first.Item2, Account.UserId);
        Login.OnSaveClicked();
        Login.OnSaveClicked();
        Assert.Equal(["NEW", $"{first.Item2}", $"{Account.UserId}"], Login.Users.Values);

        Login.OnUserSelected(2);
        Login.OnDeleteClicked();
        Assert.Equal((1, 2), (Login.SelectedUserIndex, Login.Users.Count));
        Connect();
        Assert.Equal(first, Player);

        Login.OnUserSelected(0);
        Login.OnDeleteClicked();
        Assert.Equal(3, Login.Users.Count);
    }

    [Fact]
    public void A_typed_address_must_be_as_safe_as_any_other()
    {
        foreach (var address in new[] { "http://game.example", "http://", "127.0.0.1:9000" })
        {
            Login.OnIPChanged(address);
            if (!Login.UseLocalServer) Login.OnUseLocalServerClicked();
            Assert.False(Login.CanConnect);
        }
        _game.Game.Loop.Run(Login.OnConnectClick);
        Assert.Equal(GameApiConfig.PRODUCTION, _game.App.Get<GameApiConfig>().HostName);
    }

    [Fact]
    public void The_overlay_leads_to_other_servers_and_to_every_map()
    {
        _game.Game.Input.KeyDown(new(Key.F1));
        _game.Run(.5);
        _game.Click("PROD");
        _game.Until(() => _game.Windows.TopModel == Login);
        _game.Do(() => Login.Close().Forget());
        foreach (var map in _game.App.Get<GameConfig>().HexMapsConfig.HexMaps)
        {
            _game.Run(1);
            _game.Click("Go To Map:");
            _game.Run(.5);
            _game.Click(map.Id);
            _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.HEX_MAP, InTransition: false });
        }
    }

    public void Dispose()
    {
        _game.Dispose();
        _other.Dispose();
    }
}
