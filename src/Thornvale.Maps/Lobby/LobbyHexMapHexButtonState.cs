namespace Thornvale.Maps.Lobby;

/// <summary>How the tiles of one kind look and what they take. All tiles of the kind share it.</summary>
public sealed class LobbyHexMapHexButtonState
{
    public bool Unlocked { get; set; } = true;
    public bool Clickable { get; set; } = true;
    public bool Notification { get; set; }
    public bool HideLabel { get; set; }
    /// <summary>A film can be watched there now.</summary>
    public bool HasVideo { get; set; }

    /// <summary>A lesson points at it.</summary>
    public bool Highlighted { get; set; }
    /// <summary>And lets the player click it.</summary>
    public bool TutorialClickable { get; set; }
}
