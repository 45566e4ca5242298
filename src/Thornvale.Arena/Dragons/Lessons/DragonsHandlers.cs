using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Arena.Dragons.Lessons;

/// <summary>Who leads which lesson in the tavern and in the cave.</summary>
public sealed class DragonsHandlers(FirstMissionHandler tavern, FirstMealHandler dragons, ITutorialManager tutorialManager)
    : OnboardingHandlers<DragonsFeature, IOnboardingHandler<DragonsFeature>>(tutorialManager)
{
    protected override IOnboardingHandler<DragonsFeature>? Choose(IOnboarding onboarding) => onboarding.Name switch
    {
        "tavern" => tavern,
        "dragons" => dragons,
        _ => null,
    };
}
