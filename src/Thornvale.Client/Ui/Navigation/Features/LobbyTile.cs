using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>A way into a part of the game that stands on the lobby's map. The world puts it there by its type.</summary>
/// <param name="Label">The key of its name.</param>
public sealed record LobbyTile(string Type, string Label, Destination Way)
{
    /// <summary>As what the statistics know a click, where they do.</summary>
    public LobbyClick? Click { get; init; }

    /// <summary>The layout file of what it shows above its name.</summary>
    public string Widget { get; init; } = "";

    /// <summary>The player sees its lock spring off.</summary>
    public bool ShowsOpening { get; init; }

    /// <summary>Closed while a lesson has other plans.</summary>
    public bool OpensAfterLesson { get; init; }
}
