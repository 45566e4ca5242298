namespace Thornvale.Client.Ui.Widgets;

public enum ToastType { DEFAULT, GLOW }

/// <summary>A short message that goes by itself: hand it to the toast manager.</summary>
public class Toast
{
    public ToastType Type { get; init; }
    public IReadOnlyList<RewardItem> Items { get; init; } = [];

    /// <summary>The key of the message.</summary>
    public string Description { get; init; } = "";
    public IReadOnlyList<string> DescriptionParameters { get; init; } = [];
}

/// <summary>A toast with a glow of its own.</summary>
public sealed class ColoredToast : Toast
{
    /// <summary>A colour's name or its hex digits. Anything else leaves the glow as it is.</summary>
    public string ColorHex { get; init; } = "";
}

/// <summary>A message beside a picture.</summary>
public sealed class IconToast
{
    public Sprite? Icon { get; init; }
    public string Description { get; init; } = "";
    public IReadOnlyList<string> DescriptionParameters { get; init; } = [];

    /// <summary>What is no colour leaves the picture without a ground.</summary>
    public string BackgroundIconColorHex { get; init; } = "";
}

/// <summary>What the player has just got.</summary>
public sealed class RewardToast
{
    public IReadOnlyList<RewardItem> Items { get; init; } = [];

    /// <summary>The message itself, already in the player's language.</summary>
    public string Description { get; init; } = "";
}
