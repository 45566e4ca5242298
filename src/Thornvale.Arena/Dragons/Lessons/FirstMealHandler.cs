using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using static Thornvale.Client.Ui.Panels.SimpleDialogPanel.PositionType;

namespace Thornvale.Arena.Dragons.Lessons;

/// <summary>The player looks at his first dragon and feeds him.</summary>
public sealed class FirstMealHandler(LessonRunner runner) : LessonHandler<DragonsFeature>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, DragonsFeature screen)
    {
        DragonDetailsPanel dinner = null!;
        yield return new("Start")
        {
            Words = new DialogPanel { Position = MIDDLE, Message = "tutorial.dialogues.cave_introduction" },
            Light = screen.MainPanel.DragonsTab.PointAtFirst,
            Until = next => screen.DragonDetailsOpened = next == null ? null : panel =>
            {
                dinner = panel;
                next();
            },
        };
        yield return new("Details")
        {
            Words = new() { Position = TOP, Message = "tutorial.dialogues.cave_dragon_skills", ContinueButtonLabel = "tutorial.button.ok" },
            Light = on => dinner.HighlightDetails = on,
        };
        if (dinner.CanFeed)
        {
            yield return new()
            {
                Light = on =>
                {
                    if (on) dinner.ActionBottomBar.HighlightButton(0);
                    else dinner.ActionBottomBar.CleanHighlight();
                },
                Until = LessonStep.Hears(fed => dinner.OnLevelUp += fed, fed => dinner.OnLevelUp -= fed, () => true),
            };
            yield return new() { Dark = null, EndsLesson = true, Until = next => dinner.OnLevelUpSeen = next };
        }
        yield return new("Finish") { Words = new DialogPanel { Position = MIDDLE, Message = "tutorial.dialogues.cave_finish_tutorial" }, EndsLesson = true };
    }
}
