using Thornvale.Maps.Overlay;

namespace Thornvale.Maps.Lobby.Lessons;

/// <summary>Keeps the lobby quiet while a lesson speaks: no dots, no offers, and little that can be clicked.</summary>
public sealed class LobbyLocks(LobbyHexMap lobbyHexMap, IconsOverlay overlay)
{
    /// <summary>Dialogs stand between the vale and the bar below.</summary>
    public const float DialogOffset = 150;

    /// <param name="closeTiles">What the player's first lessons open looks closed.</param>
    /// <returns>Opens everything again.</returns>
    public IDisposable Lock(bool closeTiles = true)
    {
        (lobbyHexMap.LockAuxButtons, lobbyHexMap.SuppressNotifications) = (closeTiles, true);
        var icons = LockOverlay();
        return new GenericDisposable(() =>
        {
            lobbyHexMap.LockAuxButtons = lobbyHexMap.SuppressNotifications = false;
            lobbyHexMap.DisableTutorial();
            icons.Dispose();
        });
    }

    /// <summary>Only the icons at the sides.</summary>
    public IDisposable LockOverlay()
    {
        Set(true);
        return new GenericDisposable(() => Set(false));

        void Set(bool locked) => overlay.HideNonEssentialButtons = overlay.LockButtonsForOnboarding = locked;
    }
}
