using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Maps.HexMaps.Lessons;

/// <summary>A word about a place that the player meets for the first time. Its details wait until it is said.</summary>
public sealed class TileHexMapHandler(DialogPanelHelper dialogs, OnboardingAnalyticsHelper analytics) : HexMapHandler(dialogs, analytics)
{
    public override void Begin(IOnboarding onboarding, HexScene scene)
    {
        scene.Map.SuppressContentPanel(true);
        Analytics.SendBegin();
        var words = ((IHexMapOnboarding)onboarding).GetDefaultHexMapMessage();
        words.DefaultCloseAction = () =>
        {
            Analytics.SendEnd();
            Dialogs.EndDialog().Forget();
            onboarding.Finish();
            scene.Map.SuppressContentPanel(false);
            scene.ContinueOnboarding();
        };
        Dialogs.BeginDialog(words).Forget();
    }

    public override void End() => Dialogs.EndDialog().Forget();
}
