using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.State;

namespace Thornvale.Social.Tests;

/// <summary>Players leave their accounts, with the real server.</summary>
public sealed class AccountTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("Sign out", "Leave it")]
    [InlineData("Delete", "Delete")]
    public void Whoever_leaves_or_deletes_his_account_is_greeted_once_and_begins_anew(string button, string confirm)
    {
        var before = _game.App.Get<UserAccount>().UserId;
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenPlayerProfile());
        _game.Until(() => _game.Texts().Contains("Account") && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(1);
        _game.Click("Account");
        _game.Until(() => _game.Texts().Contains(button));
        _game.Run(1);
        _game.Click(button);
        _game.Until(() => _game.Windows.TopModel is ConfirmWindow2);
        _game.Run(1);
        _game.Game.Input.Click(_game.Shown<Text>().Last(text => text.PlainValue == confirm).Object);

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
