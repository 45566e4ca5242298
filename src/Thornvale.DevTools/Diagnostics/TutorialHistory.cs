using System.Globalization;

namespace Thornvale.DevTools;

/// <summary>The steps of lessons that the player has taken since the start.</summary>
public sealed class TutorialHistory(TimeProvider time) : IAnalyticsTracker
{
    readonly List<string> _entries = [];

    public string CurrentTutorialEvent { get; private set; } = "(undefined)";
    public string CurrentOnboarding { get; private set; } = "UNDEFINED";
    public IReadOnlyList<string> Entries => _entries;

    public void Send(AnalyticsEvent analyticsEvent)
    {
        if (analyticsEvent.Name != "onboarding") return;
        (CurrentOnboarding, CurrentTutorialEvent) = (analyticsEvent.GetText("Segment"), analyticsEvent.GetText("Step"));
        _entries.Add(string.Create(CultureInfo.CurrentCulture,
            $"[{time.GetLocalNow():T}]    {CurrentOnboarding} :: {CurrentTutorialEvent} :: {analyticsEvent.GetText("Chosen_hero")}"));
    }
}
