namespace Thornvale.Client.Contracts.Account;

/// <summary>Decides whether a loaded game first asks the player how he wants to go on.</summary>
public interface ILogoutManager
{
    bool ShowLogoutScreen();
    void LogoutScreenShown();
    /// <summary>The player has left his account.</summary>
    void AccountDiscarded();
}
