using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Heroes.Lessons;

/// <summary>Who leads which lesson among the heroes.</summary>
public sealed class HeroesHandlers(LevelUpHandler levelUp, GearEquipHandler gearEquip, GearUpgradeHandler gearUpgrade,
    AscensionHandler ascension, AwakeHandler awake, PassingLessonHandler<HeroesScene> others, ITutorialManager tutorialManager)
    : OnboardingHandlers<HeroesScene, IOnboardingHandler<HeroesScene>>(tutorialManager)
{
    protected override IOnboardingHandler<HeroesScene> Choose(IOnboarding onboarding) => onboarding switch
    {
        HeroLevelUpLesson => levelUp,
        GearEquipLesson => gearEquip,
        GearUpgradeLesson => gearUpgrade,
        HeroAwakeLesson => awake,
        { Name: "first_ascension" } => ascension,
        _ => others,
    };
}
