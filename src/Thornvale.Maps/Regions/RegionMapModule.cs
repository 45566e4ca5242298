using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Battle;
using Thornvale.Maps.Dungeons;
using Thornvale.Maps.Regions.Lessons;

namespace Thornvale.Maps.Regions;

public sealed class RegionMapFeatureEntry() : FeatureEntryBase(ApplicationFeatures.REGION_MAP, "RegionMap")
{
    /// <summary>A link names the map: "DUNGEON", or the campaign's.</summary>
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        parsedParameters = new RegionMapParameters { Mode = path.Count > 0 && Enum.TryParse(path[0], out BattleType mode) ? mode : BattleType.HEX_MAP };
        return true;
    }
}

public sealed class RegionMapModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<RegionMap>();
        services.Single<RegionMapPanel>();
        services.Single<DungeonMapPanel>();
        services.RegisterType<ClosedRiftWindow2>();
        services.Single<RegionMapTopBar>();
        services.Single<NewDifficulties>();
        services.Single<RegionMapHandlers>();
        services.Single<BattleRegionMapHandler>();
        services.Single<DifficultyRegionMapHandler>();
        services.Single<DungeonsUnlockRegionMapHandler>();
        services.Single<HeroAwakeRegionMapHandler>();
    }

    public IEnumerable<IFeatureEntry> Features => [new RegionMapFeatureEntry { Backdrop = "realm_shore" }];
}
