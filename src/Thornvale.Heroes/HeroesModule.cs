using System.Reflection;
using Autofac;
using Autofac.Features.AttributeFilters;
using Thornvale.Client.Contracts.Heroes;
using Thornvale.Heroes.Collection;
using Thornvale.Heroes.Collection.Storages;
using Thornvale.Heroes.Lessons;

namespace Thornvale.Heroes;

/// <summary>The player's heroes: who they are, what they wear, and how they grow.</summary>
public sealed class HeroesModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<HeroesScene>();
        services.Single<MainCollectionTab>();
        services.Single<StorageTab>();
        services.Single<HeroesHandlers>();
        services.Single<HeroSteps>();
        services.Single<LevelUpHandler>();
        services.Single<GearEquipHandler>();
        services.Single<GearUpgradeHandler>();
        services.Single<AscensionHandler>();
        services.Single<AwakeHandler>();
        foreach (var panel in Assembly.GetExecutingAssembly().GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IHeroPanel))))
            services.RegisterType(panel).AsSelf().As<IHeroPanel>().SingleInstance().WithAttributeFiltering();
        services.RedDot(Destinations.Heroes, NotificationType.HERO_LIST);
    }

    public IEnumerable<IFeatureEntry> Features => [new HeroesFeatureEntry { Element = typeof(HeroesScene), Panels = [typeof(HeroesListPanel)] }];
}
