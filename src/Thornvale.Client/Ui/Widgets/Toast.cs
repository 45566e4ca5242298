using Thornvale.Core.Model.State;

namespace Thornvale.Client.Ui.Widgets;

public enum ToastType { DEFAULT, GLOW }

/// <summary>A short message that goes by itself: hand it to the toast manager.</summary>
public sealed class Toast
{
    public ToastType Type { get; init; }
    public IReadOnlyList<RewardItem> Items { get; init; } = [];

    /// <summary>The key of the message.</summary>
    public string Description { get; init; } = "";
    public IReadOnlyList<string> DescriptionParameters { get; init; } = [];
}
