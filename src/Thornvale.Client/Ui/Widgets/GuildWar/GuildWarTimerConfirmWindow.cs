using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A question for which there is only so much time.</summary>
public sealed class GuildWarTimerConfirmWindow(WindowStack windowStack) : ConfirmWindow2(windowStack)
{
    /// <summary>Until then.</summary>
    public long Timestamp { get; init; }
    /// <summary>The key of a text with the time that is left.</summary>
    public string TimerMessage { get; init; } = "";
}
