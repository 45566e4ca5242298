using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Maps.Regions.Lessons;

/// <summary>Who leads which lesson on the map of the world.</summary>
public sealed class RegionMapHandlers(BattleRegionMapHandler battle, DifficultyRegionMapHandler difficulty, DungeonsUnlockRegionMapHandler dungeons,
    HeroAwakeRegionMapHandler heroAwake, PassingLessonHandler<RegionMap> others, ITutorialManager tutorialManager)
    : OnboardingHandlers<RegionMap, IOnboardingHandler<RegionMap>>(tutorialManager)
{
    protected override IOnboardingHandler<RegionMap> Choose(IOnboarding onboarding) => onboarding.Name switch
    {
        "battle_1" or "battle_2" or "battle_3" or "battle_4" => battle,
        "difficulty" => difficulty,
        "dungeons_unlock" => dungeons,
        "hero_awake" => heroAwake,
        _ => others,
    };
}
