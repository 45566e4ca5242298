using Thornvale.Client.Services.Shop;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Social.Tests;

/// <summary>Players leave their accounts, with the real server.</summary>
public sealed class AccountTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Whoever_deletes_his_account_is_greeted_once_and_begins_anew()
    {
        var (before, store) = (_game.App.Get<UserAccount>().UserId, _game.App.Get<PurchaseService>());
        _game.Until(() => store.State == StoreState.READY);
        _game.Do(() => store.SetState(StoreState.READY, new() { Purse = .01m })); // he has spent the rest
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenPlayerProfile());
        _game.Until(() => _game.Texts().Contains("Account") && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(1);
        _game.Click("Account");
        _game.Until(() => _game.Texts().Contains("Delete"));
        _game.Run(1);
        Assert.DoesNotContain("Sign out", _game.Texts()); // nobody could come back
        _game.Click("Delete");
        _game.Until(() => _game.Windows.TopModel is ConfirmWindow2);
        _game.Run(1);
        _game.Game.Input.Click(_game.Shown<Text>().Last(text => text.PlainValue == "Delete").Object);

        _game.Until(() => _game.Texts().Contains("Continue"), limit: 120);
        Assert.NotEqual(before, _game.App.Get<UserAccount>().UserId);
        Assert.Null(_game.Windows.TopModel);
        _game.Run(1);
        Assert.Equal("€10.00", store.Purse);
        _game.Click("Continue");
        _game.Until(() => _game.App.Get<NavigationManager>().CurrentElementName != ApplicationFeatures.LOGOUT);
        Assert.False(_game.App.Get<LogoutManager>().ShowLogoutScreen());
        Assert.Equal(_game.App.Get<UserAccount>().UserId, _game.App.Get<Gamestate>().HeroId);
    }

    [Fact]
    public void Whoever_has_played_in_another_window_takes_up_nothing_that_he_left_in_this_one()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenPlayerProfile());
        _game.Until(() => _game.App.Get<NavigationManager>().CurrentElementName == ApplicationFeatures.PLAYER_PROFILE);
        PlayElsewhere();
        _game.Until(() => _game.Texts().Contains("You play elsewhere"));
        _game.Run(1);
        _game.Click("Try again");
        _game.Until(() => _game.App.Get<NavigationManager>().CurrentElementName == ApplicationFeatures.LOBBY);
        Assert.DoesNotContain("You play elsewhere", _game.Texts());
    }

    void PlayElsewhere()
    {
        var (loop, here) = (_game.Game.Loop, _game.App.Get<KivConnection>());
        var there = new KivClient(new(), TimeProvider.System, TimeSpan.FromMinutes(2), TimeSpan.FromSeconds(1));
        loop.Run(async () =>
        {
            var player = (await _game.App.Get<AccountApi>().AuthInstallationId(_game.App.Get<UserAccount>().InstallationId!, default)).Response;
            there.Connect(player.GameServer.Host, player.GameServer.Ports, player.GameServer.GroupId, player.User.UserId, player.GameServer.SessionId);
        });
        var waits = loop.WaitsOutside;
        loop.WaitsOutside = () =>
        {
            there.Poll(false);
            return here.Ready;
        };
        _game.Until(() => !here.Ready);
        loop.WaitsOutside = waits;
        there.Close();
    }
}
