using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>A part of the game that buttons lead to: what opens it and where, and what the player is told of it.</summary>
/// <param name="Feature">As navigation knows it.</param>
public sealed record Destination(string Feature)
{
    /// <summary>What a visit begins with, as a tab.</summary>
    public object? Parameters { get; init; }

    /// <summary>Which visits of the feature it means, by their parameters, where others need something else.</summary>
    public Func<object?, bool> Means { get; init; } = _ => true;

    /// <summary>The name in <see cref="Core.Shared.Features"/> of what must be on, if anything.</summary>
    public string Switch { get; init; } = "";

    /// <summary>What the player must have reached. Nothing for what is open to everybody.</summary>
    public ContentType Content { get; init; }

    /// <summary>The region where it opens, and the tag of the place there that opens it.</summary>
    public string Region { get; init; } = "";
    public string Tag { get; init; } = "";

    /// <summary>Tells how it opens, until it does.</summary>
    public Func<WindowStack, FeatureAvailabilityWindow>? Locked { get; init; }

    /// <summary>Introduces it before the first visit. Nothing for what needs no words, or has a lesson.</summary>
    public Func<WindowStack, FeatureAvailabilityWindow>? Unlocked { get; init; }

    /// <summary>Under which the server remembers that the player was introduced to it.</summary>
    public ContentType Introduction { get; init; }

    /// <summary>As what the statistics know a click while it is closed, if not as its content.</summary>
    public ContentType ReportedAs { get => field == ContentType.NONE ? Content : field; init; }
}
