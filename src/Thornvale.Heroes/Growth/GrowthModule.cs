using Autofac;
using Thornvale.Heroes.Growth.Awakening;
using Thornvale.Heroes.Growth.Feeding;
using Thornvale.Heroes.Growth.SkillTrees;

namespace Thornvale.Heroes.Growth;

/// <summary>Those who help the pages on which heroes grow.</summary>
public sealed class GrowthModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<FeedingServices>();
        services.Single<HeroSkillTreeService>();
        services.Single<SkillTreeWindows>();
        services.Single<SkillTreeAnalyticsHelper>();
        services.Single<AwakeningService>();
    }
}
