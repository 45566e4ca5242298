using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Maps.Dungeons;
using HighlightType = Thornvale.Maps.Dungeons.DungeonMapPanel.HighlightType;

namespace Thornvale.Maps.Regions.Lessons;

/// <summary>Tells what dungeons are. The first of them opens afterwards.</summary>
public sealed class DungeonsUnlockRegionMapHandler(DungeonMapPanel dungeons, LessonRunner runner) : LessonHandler<RegionMap>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, RegionMap screen)
    {
        dungeons.SetHighlightMode(HighlightType.NONE, dontUnlockOnShow: true);
        try { yield return new("Begin") { Words = new DialogPanel { Message = "tutorial.dialogues.dungeon", Offset = 200 } }; }
        finally { dungeons.ExplicitUnlockRegions(); }
    }
}
