using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Panels;
using Thornvale.Maps.Dungeons;
using HighlightType = Thornvale.Maps.Dungeons.DungeonMapPanel.HighlightType;

namespace Thornvale.Maps.Regions.Lessons;

/// <summary>Tells what dungeons are. The first of them opens afterwards.</summary>
public sealed class DungeonsUnlockRegionMapHandler(DungeonMapPanel dungeons, DialogPanelHelper dialogs, OnboardingAnalyticsHelper analytics)
    : IOnboardingHandler<RegionMap>
{
    public void Begin(IOnboarding onboarding, RegionMap screen)
    {
        analytics.SendBegin();
        dungeons.SetHighlightMode(HighlightType.NONE, dontUnlockOnShow: true);
        dialogs.BeginDialog(new DialogPanel
        {
            Message = "tutorial.dialogues.dungeon", Offset = 200, DefaultCloseAction = () =>
            {
                analytics.SendEnd();
                onboarding.Finish();
                screen.ContinueOnboarding();
            },
        }).Forget();
    }

    public void End()
    {
        dialogs.EndDialog().Forget();
        dungeons.ExplicitUnlockRegions();
    }
}
