using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>A lesson of <see cref="LessonTable"/>. Those that choose something, or go on at another place after a break, derive from it.</summary>
/// <param name="button">Leads on from every screen that doesn't know the lesson.</param>
/// <param name="feature">Where it begins, and goes on after a break.</param>
public class Lesson(string name, DefaultAction button, string feature, object? parameters = null) : IOnboarding
{
    public string Name => name;
    public virtual string AnalyticName => name;
    public DefaultAction DefaultAction => button;
    public virtual (string Feature, object? Parameters) Start => (feature, parameters);

    /// <summary>The key of what it says on the map of a region, where it only passes by.</summary>
    public string HexMapWords { get; init; } = "";
    public virtual DialogPanel? HexMapMessage => HexMapWords.Length == 0 ? null
        : new() { Narrator = DialogPanel.NarratorType.DEFAULT, Position = SimpleDialogPanel.PositionType.MIDDLE, Message = HexMapWords };

    public string? LastFeature { get; init; }

    /// <summary>The server may go on to the next one at any time.</summary>
    public bool Yields { get; init; }

    /// <summary>Asked whenever the player comes to a feature or one of its pages: whether the lesson begins there. Scheduled ones need none.</summary>
    public Func<string?, object?, bool>? IsDue { get; init; }

    /// <summary>The same for a click on a place of a map.</summary>
    public virtual bool IsDueAt(string mapId, string hexName) => false;

    /// <summary>Why the lesson can't be given now, if so.</summary>
    public Func<string?>? Hindrance { get; init; }

    /// <summary>Remembers on the server that it has been begun.</summary>
    public Action? Begun { get; init; }
    /// <summary>The same for its end.</summary>
    public Action? Ended { get; init; }

    public bool Finished { get; private set; }

    /// <summary>Chooses what the lesson is about, of what the player has now.</summary>
    /// <returns>Why it can't be given, if so.</returns>
    public virtual string? Begin()
    {
        Finished = false;
        if (Hindrance?.Invoke() is { } hindrance) return hindrance;
        Begun?.Invoke();
        return null;
    }

    public virtual void Finish()
    {
        if (!Finished) Ended?.Invoke();
        Finished = true;
    }
}
