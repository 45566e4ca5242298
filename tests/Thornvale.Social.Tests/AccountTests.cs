namespace Thornvale.Social.Tests;

/// <summary>Players leave their accounts, with the real server.</summary>
public sealed class AccountTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Whoever_deletes_his_account_is_greeted_once_and_begins_anew()
    {
        var before = _game.App.Get<UserAccount>().UserId;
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
        _game.Click("Continue");
        _game.Until(() => _game.App.Get<NavigationManager>().CurrentElementName != ApplicationFeatures.LOGOUT);
        Assert.False(_game.App.Get<LogoutManager>().ShowLogoutScreen());
        Assert.Equal(_game.App.Get<UserAccount>().UserId, _game.App.Get<Gamestate>().HeroId);
    }
}
