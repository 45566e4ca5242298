using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Maps.Regions.Lessons;

/// <summary>A lesson that only passes by is sent on.</summary>
public sealed class DefaultRegionMapHandler(OnboardingHelper onboardingHelper, OnboardingAnalyticsHelper analytics) : IOnboardingHandler<RegionMap>
{
    public void Begin(IOnboarding onboarding, RegionMap screen)
    {
        analytics.Send("DefaultHandler");
        onboardingHelper.HandleUnknownOnboarding(onboarding);
    }

    public void End() => onboardingHelper.CleanUpUnknownOnboarding();
}
