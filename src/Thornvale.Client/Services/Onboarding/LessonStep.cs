using Thornvale.Client.Ui.Panels;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>One step of a lesson: what is said, what is lit up, and what the player does next. The rest of the screen lies in the dark meanwhile.</summary>
/// <param name="Name">As the statistics know it; nothing for what belongs to the step before.</param>
public sealed record LessonStep(string Name = "")
{
    /// <summary>For <see cref="Until"/>: what is lit up leads elsewhere, and the lesson goes on there.</summary>
    public static readonly Action<Action?> PlayerLeaves = _ => { };

    /// <summary>For <see cref="Until"/>: something is told to all who listen.</summary>
    /// <param name="happened">Whether it is what the lesson waits for.</param>
    public static Action<Action?> Hears<T>(Action<Action<T>> listen, Action<Action<T>> stop, Predicate<T> happened)
    {
        Action<T>? heard = null;
        return next =>
        {
            if (heard != null) stop(heard);
            heard = next == null ? null : what => { if (happened(what)) next(); };
            if (heard != null) listen(heard);
        };
    }

    /// <inheritdoc cref="Hears{T}"/>
    public static Action<Action?> Hears(Action<Action> listen, Action<Action> stop, Func<bool> happened)
    {
        Action? heard = null;
        return next =>
        {
            if (heard != null) stop(heard);
            heard = next == null ? null : () => { if (happened()) next(); };
            if (heard != null) listen(heard);
        };
    }

    /// <summary>The lesson is over as soon as the player leaves the screen.</summary>
    public bool EndsLesson { get; init; }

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
