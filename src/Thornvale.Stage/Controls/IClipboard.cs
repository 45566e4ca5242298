namespace Thornvale.Stage;

/// <summary>Text that is copied between programs. The window brings the system's; without one it stays in the game.</summary>
public interface IClipboard
{
    string Text { get; set; }
}

sealed class MemoryClipboard : IClipboard
{
    public string Text { get; set; } = "";
}
