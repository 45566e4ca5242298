using Thornvale.Client.Ui.Panels;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Keeps the player's hands off while something takes its time. Whoever opens it also closes it, in a finally.</summary>
public sealed class BlockerWindow
{
    public ProcessingPanel.AnimationType Animation { get; init; }
}
