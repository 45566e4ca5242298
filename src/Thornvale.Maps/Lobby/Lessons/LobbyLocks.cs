using Thornvale.Maps.Overlay;

namespace Thornvale.Maps.Lobby.Lessons;

/// <summary>Keeps the lobby quiet while a lesson speaks: no dots, no offers, and little that can be clicked.</summary>
public sealed class LobbyLocks(LobbyHexMap lobbyHexMap, IconsOverlay overlay)
{
    /// <summary>Dialogs stand between the vale and the bar below.</summary>
    public const float DialogOffset = 150;

    public void Lock()
    {
        lobbyHexMap.LockAuxButtons = lobbyHexMap.SuppressNotifications = true;
        LockOverlay(true);
    }

    public void Unlock()
    {
        lobbyHexMap.LockAuxButtons = lobbyHexMap.SuppressNotifications = false;
        lobbyHexMap.DisableTutorial();
        LockOverlay(false);
    }

    /// <summary>Only the icons at the sides.</summary>
    public void LockOverlay(bool locked) => overlay.HideNonEssentialButtons = overlay.LockButtonsForOnboarding = locked;
}
