namespace Thornvale.Client.Ui.Panels;

/// <summary>The game waits for an answer, and takes no clicks until it has come.</summary>
public sealed class ProcessingPanel
{
    public enum AnimationType { DEFAULT, TRANSACTION, CONNECTION, RESULT_WAIT }

    public AnimationType Animation { get; set; } = AnimationType.DEFAULT;
    /// <summary>Appears late and slowly, so that nobody notices a short wait.</summary>
    public bool Fade { get; set; }
    /// <summary>For how many it still stands there.</summary>
    public int Requests { get; set; }
}
