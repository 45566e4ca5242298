using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Panels;
using Thornvale.Maps.Dungeons;
using HighlightType = Thornvale.Maps.Dungeons.DungeonMapPanel.HighlightType;

namespace Thornvale.Maps.Regions.Lessons;

/// <summary>Shows the rifts that give what heroes need to awake, and sends the player to his heroes.</summary>
public sealed class HeroAwakeRegionMapHandler(DungeonMapPanel dungeons, TopBar topBar, CurrencyPanel2 currencyPanel, BottomBar bottomBar, DialogPanelHelper dialogs,
    OnboardingAnalyticsHelper analytics) : IOnboardingHandler<RegionMap>
{
    public void Begin(IOnboarding onboarding, RegionMap screen)
    {
        analytics.Send("DungeonMapMessage");
        dungeons.SetHighlightMode(HighlightType.SCROLL_TO_AWAKENING_RIFTS, dontUnlockOnShow: true);
        Say("tutorial.dialogues.awakening", ShowRifts);
        topBar.Hide();
        currencyPanel.Hide();
    }

    void ShowRifts()
    {
        analytics.Send("UnlockRifts");
        Say("tutorial.dialogues.awakening_rifts", GoToHeroes);
        dungeons.SetHighlightMode(HighlightType.AWAKENING_RIFTS, dontUnlockOnShow: false);
        dungeons.ExplicitUnlockRegions();
    }

    void GoToHeroes()
    {
        analytics.Send("GoToHeroes");
        Say("tutorial.dialogues.awakening_go_to_heroes", null);
        bottomBar.SetTutorialMode(true, BottomBar.Button.HEROES);
    }

    public void End()
    {
        dialogs.EndDialog().Forget();
        dungeons.SetHighlightMode(HighlightType.NONE, dontUnlockOnShow: false);
        bottomBar.SetTutorialMode(false, BottomBar.Button.NONE);
        topBar.Restore();
        currencyPanel.Restore();
    }

    void Say(string message, Action? next) => dialogs.BeginDialog(new DialogPanel { Message = message, Offset = 200, DefaultCloseAction = next }).Forget();
}
