namespace Thornvale.Client.App;

/// <summary>Decides whether a loaded game first greets the player: after a logout, and during his lessons where he could sign in.</summary>
public sealed class LogoutManager(SettingsStore store, Gamestate gamestate, Func<AccountHelper> accounts)
{
    const string _FORCE_SHOW_LOGOUT = "ForceShowLogout";

    public bool ShowLogoutScreen() =>
        gamestate.ScheduledOnboarding is not ["battle_tutorial", ..] &&
        (store.GetInt(_FORCE_SHOW_LOGOUT) > 0 || gamestate.ScheduledOnboarding.Length > 0 && accounts().Available.Any());

    public void LogoutScreenShown() => store.SetInt(_FORCE_SHOW_LOGOUT, 0);

    /// <summary>The player has left his account.</summary>
    public void AccountDiscarded() => store.SetInt(_FORCE_SHOW_LOGOUT, 1);
}
