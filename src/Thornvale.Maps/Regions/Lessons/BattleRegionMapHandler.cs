using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Maps.Regions.Lessons;

/// <summary>Leads into the first region, where the first battles are.</summary>
public sealed class BattleRegionMapHandler(RegionMapPanel mapPanel, LessonRunner runner) : LessonHandler<RegionMap>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, RegionMap screen) =>
    [
        new("RegionMapMessage")
        {
            Words = lesson.Name != "battle_1" ? null : new DialogPanel
            {
                Narrator = DialogPanel.NarratorType.SELECTED_HERO, Position = SimpleDialogPanel.PositionType.MIDDLE,
                Message = "tutorial.dialogues.regions", Offset = 250,
            },
            Light = on => mapPanel.HighlightRegion(on ? "silverhorn" : ""),
            Until = LessonStep.PlayerLeaves,
        },
    ];
}
