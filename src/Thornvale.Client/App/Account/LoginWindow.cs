using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.App;

/// <summary>Links the account with services that can be reached, and unlinks it. It answers whether the player has changed to another account.</summary>
/// <param name="startGame">The game has not begun yet: nothing is unlinked.</param>
public sealed class LoginWindow(WindowStack windowStack, AccountHelper accounts, bool startGame) : IChanges, IQuestion<bool>
{
    public event Action? OnChange;

    public AccountHelper Accounts => accounts;
    public bool IsAtStart => startGame;
    public bool CanUnlink => !startGame && accounts.CanUnlink;

    public Task Close() => windowStack.Close(this);

    public async Task<Result> Press(SignInMethod method)
    {
        if (accounts.IsLinked(method))
        {
            var unlinked = await accounts.LogOut(method);
            OnChange?.Invoke();
            return unlinked;
        }
        var linked = await accounts.LogIn(method, startGame);
        if (linked.Data) await windowStack.Answer(this, true);
        else OnChange?.Invoke();
        return linked;
    }
}
