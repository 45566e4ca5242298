using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Shop.Lessons;

/// <summary>Who leads which lesson at the mixer.</summary>
public sealed class MixersHandlers(MixersHandler dust, ITutorialManager tutorialManager) : OnboardingHandlers<MixersFeature, MixersHandler>(tutorialManager)
{
    protected override MixersHandler? Choose(IOnboarding onboarding) => onboarding is AwakeResourcesLesson ? dust : null;
}
