using Thornvale.Altar.Summoning.Details;
using Thornvale.Altar.Summoning.Scrolls;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Altar.Summoning.Lessons;

/// <summary>The player opens one of his first scrolls, and meets who comes out.</summary>
public sealed class OpenScrollHandler(ScrollsListTab list, ScrollsAltarBottomBar details, Summon summon, RootPanel rootPanel, Gamestate gamestate,
    OnboardingService onboardingService, LessonRunner runner, MainLoop loop) : LessonHandler<AltarFeature>(runner)
{
    /// <summary>So many seconds the player looks at who has come, before words cover the name.</summary>
    const float Look = 2.5f;

    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, AltarFeature altar)
    {
        var first = lesson.Name == "open_bronze_scroll";
        var scroll = first ? LessonTable.Scrolls : LessonTable.RareScrolls;
        Hold(true);
        try
        {
            if (gamestate.ScheduledOnboarding.FirstOrDefault() != lesson.Name) yield break; // he has opened it
            yield return new("SelectScroll") { Light = PointAt(scroll), Until = Comes<ScrollsAltarDetailsPanel>() };
            yield return new("ScrollDetails")
            {
                Light = on => Highlight(on, () => details.Bar.HighlightButton(0)), Until = Reaches(stage => stage == OpenScrollStage.SENDING_REQUEST),
            };
            yield return new("SummonStart") { Dark = null, Until = Reaches(stage => stage is OpenScrollStage.RESULTS or OpenScrollStage.NONE) };
            if (summon.Stage == OpenScrollStage.NONE)
            {
                onboardingService.SkipScheduled(lesson.Name, $"Failed to open '{scroll}'!").Forget();
                yield return new("FailedToOpen") { Dark = null, Do = () => Task.CompletedTask };
                yield break;
            }
            yield return new() { Dark = 0, Do = () => loop.Delay(Look, unscaled: true) };
            yield return Say("SummonFinished", first ? "tutorial.dialogues.after_claim_2" : "tutorial.dialogues.after_second_claim_2");
            yield return Say("AltarGoBack", first ? "tutorial.dialogues.luggage_to_heroes" : "tutorial.dialogues.region_to_heroes");
        }
        finally { Hold(false); }
    }

    /// <summary>Whoever has come stays in sight.</summary>
    static LessonStep Say(string name, string words) => new(name) { Words = new DialogPanel { Message = words, Offset = 200, BackgroundDim = 0 } };

    /// <summary>The list stands still and says nothing of its own.</summary>
    void Hold(bool on)
    {
        list.LockScrolling = list.DisableNotifications = on;
        list.UpdateState();
    }

    Action<bool> PointAt(string scroll) => on =>
    {
        list.HighlightedScrollId = on ? scroll : null;
        list.UpdateState();
    };

    void Highlight(bool on, Action light)
    {
        if (on) light();
        else details.Bar.CleanHighlight();
    }

    Action<Action?> Comes<TPanel>() => LessonStep.Hears<object?>(
        changed => rootPanel.DefaultPanel.Changed += changed, changed => rootPanel.DefaultPanel.Changed -= changed, panel => panel is TPanel);

    Action<Action?> Reaches(Predicate<OpenScrollStage> stage) =>
        LessonStep.Hears(changed => summon.Changed += changed, changed => summon.Changed -= changed, () => stage(summon.Stage));
}
