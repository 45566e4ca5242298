using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Maps.HexMaps.Lessons;

/// <summary>A lesson that only passes by: it may have a word to say, and sends the player on.</summary>
public sealed class DefaultHexMapHandler(DialogPanelHelper dialogs, OnboardingHelper onboardingHelper, OnboardingAnalyticsHelper analytics)
    : HexMapHandler(dialogs, analytics)
{
    HexMapPanel? _map;

    public override void Begin(IOnboarding onboarding, HexScene scene)
    {
        _map = scene.Map;
        _map.HighlightNone(activeOnboarding: true);
        if (onboarding is IHexMapOnboarding speaking)
        {
            Analytics.Send("HexMapMessage");
            Dialogs.BeginDialog(speaking.GetDefaultHexMapMessage()).Forget();
            onboardingHelper.SetupDefaultBottomBar(onboarding);
        }
        else
        {
            Analytics.Send("DefaultHandler");
            onboardingHelper.HandleUnknownOnboarding(onboarding);
        }
    }

    public override void End()
    {
        _map?.HighlightNone(activeOnboarding: false);
        _map = null;
        onboardingHelper.CleanUpUnknownOnboarding();
    }
}
