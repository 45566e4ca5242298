using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Altar.Summoning.Lessons;

/// <summary>Who leads which lesson at the altar.</summary>
public sealed class AltarHandlers(OpenScrollHandler openScroll, PassingLessonHandler<AltarFeature> others, ITutorialManager tutorialManager)
    : OnboardingHandlers<AltarFeature, IOnboardingHandler<AltarFeature>>(tutorialManager)
{
    protected override IOnboardingHandler<AltarFeature> Choose(IOnboarding onboarding) => onboarding.Name switch
    {
        "open_bronze_scroll" or "open_silver_scroll" => openScroll,
        _ => others,
    };
}
