using Thornvale.Client.Ui.Panels;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>One step of a lesson: what is said, what is lit up, and what the player does next. The rest of the screen lies in the dark meanwhile.</summary>
/// <param name="Name">As the statistics know it; nothing for what belongs to the step before.</param>
public sealed record LessonStep(string Name = "")
{
    /// <summary>For <see cref="Until"/>: what is lit up leads elsewhere, and the lesson goes on there.</summary>
    public static readonly Action<Action?> PlayerLeaves = _ => { };

    /// <summary>Without <see cref="Until"/>, a click on them goes on.</summary>
    public SimpleDialogPanel? Words { get; init; }

    /// <summary>Lifts what the player needs out of the dark, and lets it go again.</summary>
    public Action<bool>? Light { get; init; }

    /// <summary>Takes what is to be called when the player has done it, and nothing when nobody waits any more.</summary>
    public Action<Action?>? Until { get; init; }

    /// <summary>Happens by itself, and the step ends with it.</summary>
    public Func<Task>? Do { get; init; }

    /// <summary>How dark it is without words, from 0 to 1. Nothing leaves the screen to the player.</summary>
    public float? Dark { get; init; } = .5f;

    public bool CanGoBack { get; init; }
}
