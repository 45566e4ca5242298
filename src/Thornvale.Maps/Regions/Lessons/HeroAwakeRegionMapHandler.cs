using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Maps.Dungeons;
using HighlightType = Thornvale.Maps.Dungeons.DungeonMapPanel.HighlightType;

namespace Thornvale.Maps.Regions.Lessons;

/// <summary>Shows the rifts that give what heroes need to awake, and sends the player to his heroes.</summary>
public sealed class HeroAwakeRegionMapHandler(DungeonMapPanel dungeons, TopBar topBar, CurrencyPanel2 currencyPanel, BottomBar bottomBar, LessonRunner runner)
    : LessonHandler<RegionMap>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, RegionMap screen)
    {
        topBar.Hide();
        currencyPanel.Hide();
        try
        {
            dungeons.SetHighlightMode(HighlightType.SCROLL_TO_AWAKENING_RIFTS, dontUnlockOnShow: true);
            yield return new("DungeonMapMessage") { Words = Words("tutorial.dialogues.awakening") };
            dungeons.SetHighlightMode(HighlightType.AWAKENING_RIFTS, dontUnlockOnShow: false);
            dungeons.ExplicitUnlockRegions();
            yield return new("UnlockRifts") { Words = Words("tutorial.dialogues.awakening_rifts") };
            yield return new("GoToHeroes")
            {
                Words = Words("tutorial.dialogues.awakening_go_to_heroes"),
                Light = on => bottomBar.SetTutorialMode(on, on ? BottomBar.Button.HEROES : BottomBar.Button.NONE),
                Until = LessonStep.PlayerLeaves,
            };
        }
        finally
        {
            dungeons.SetHighlightMode(HighlightType.NONE, dontUnlockOnShow: false);
            topBar.Restore();
            currencyPanel.Restore();
        }
    }

    static DialogPanel Words(string message) => new() { Message = message, Offset = 200 };
}
