using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Maps.Regions.Lessons;

/// <summary>Leads into the first region, where the first battles are.</summary>
public sealed class BattleRegionMapHandler(RegionMapPanel mapPanel, DialogPanelHelper dialogs, OnboardingAnalyticsHelper analytics) : IOnboardingHandler<RegionMap>
{
    public void Begin(IOnboarding onboarding, RegionMap screen)
    {
        analytics.Send("RegionMapMessage");
        mapPanel.HighlightRegion("silverhorn");
        if (onboarding.Name != "battle_1") dialogs.BeginDimmedBlocker().Forget();
        else dialogs.BeginDialog(new DialogPanel
        {
            Narrator = DialogPanel.NarratorType.SELECTED_HERO, Position = SimpleDialogPanel.PositionType.MIDDLE, Message = "tutorial.dialogues.regions", Offset = 250,
        }).Forget();
    }

    public void End()
    {
        dialogs.EndDialog().Forget();
        mapPanel.HighlightRegion("");
    }
}
