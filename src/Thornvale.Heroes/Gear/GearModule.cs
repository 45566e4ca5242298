using Autofac;
using Thornvale.Client.Services.Heroes;
using Thornvale.Heroes.Relics;

namespace Thornvale.Heroes;

/// <summary>Those who help the pages about gear and relics.</summary>
public sealed class GearModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<FreeGearRemovalHelper>();
        services.Single<GearSorter>();
        services.Single<GearBag>();
        services.Single<GearDetails>();
        services.Single<AutoEquipService>();
        services.Single<AutoEquipWindow>();
        services.Single<GearRerollService>();
        services.Single<GearRerollStatsFlowHelper>();
        services.RegisterType<GearUpgradeWindow>().ExternallyOwned();
        services.Single<RelicSorter>();
        services.Single<RelicActions>();
        services.RegisterType<RelicUpgradeWindow>().ExternallyOwned();
    }
}
