using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.App;

/// <summary>Greets whoever has left his account: he plays on with that of this computer, or signs in to find another one.</summary>
public sealed class LogoutPanel(ApplicationNavigation navigation, WindowStack windowStack, AccountHelper accounts, Func<ApplicationStart> start)
{
    public bool CanSignIn => accounts.Available.Any();

    public Task Continue() => navigation.ContinueWhenFree();

    public async Task<Result> SignIn()
    {
        if (await windowStack.Ask(new LoginWindow(windowStack, accounts, startGame: true))) start().RestartApplication();
        return Result.Ok;
    }
}
