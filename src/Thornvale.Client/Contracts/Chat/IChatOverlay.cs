namespace Thornvale.Client.Contracts.Chat;

/// <summary>The chat over a battle, which goes on below it.</summary>
public interface IChatOverlay
{
    bool IsOpen { get; }
    void OpenOverlay();

    /// <summary>As the back key does: a window over it closes first.</summary>
    void CloseOverlay();
}
