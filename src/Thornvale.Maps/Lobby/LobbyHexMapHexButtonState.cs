namespace Thornvale.Maps.Lobby;

/// <summary>How the tiles of one kind look. All of them share it.</summary>
public sealed class LobbyHexMapHexButtonState
{
    public bool Unlocked { get; set; } = true;
    public bool Notification { get; set; }
    /// <summary>A film can be watched there now.</summary>
    public bool HasVideo { get; set; }

    /// <summary>A lesson points at it.</summary>
    public bool Highlighted { get; set; }
    /// <summary>And lets the player click it.</summary>
    public bool TutorialClickable { get; set; }
}
