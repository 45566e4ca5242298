using Autofac;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Services.Maps;
using Thornvale.Maps.Dungeons;
using Thornvale.Maps.Regions.Lessons;
using static Thornvale.Client.Analytics.GamePreparationEvents;
using static Thornvale.Client.Ui.Windows.FeatureAvailabilityWindowHelper;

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
    public static readonly Destination
        Campaign = new(ApplicationFeatures.REGION_MAP) { Parameters = new RegionMapParameters() },
        Dungeons = new(ApplicationFeatures.REGION_MAP)
        {
            Means = parameters => parameters is RegionMapParameters { Mode: BattleType.DUNGEON }, Parameters = new RegionMapParameters { Mode = BattleType.DUNGEON },
            Content = ContentType.DUNGEONS, Region = "whiteleaf_forest", Locked = CreateDungeonLockedWindow,
        };

    public void Install(ContainerBuilder services)
    {
        services.Single<RegionMap>();
        services.Single<RegionMapPanel>();
        services.Single<DungeonMapPanel>();
        services.Factory<ClosedRiftWindow2>();
        services.Single<RegionMapTopBar>();
        services.Single<NewDifficulties>();
        services.Single<RegionMapHandlers>();
        services.Single<BattleRegionMapHandler>();
        services.Single<DifficultyRegionMapHandler>();
        services.Single<DungeonsUnlockRegionMapHandler>();
        services.Single<HeroAwakeRegionMapHandler>();
        services.RedDot(Campaign, (RegionService regions) => regions.HasChest(BattleType.HEX_MAP), isPrize: true);
        services.RedDot(Dungeons, (RegionService regions) => regions.HasChest(BattleType.DUNGEON), isPrize: true);
    }

    public IEnumerable<string> Scenes => ["RegionMap"];

    public IEnumerable<IFeatureEntry> Features => [new RegionMapFeatureEntry()];

    public IEnumerable<LobbyTile> Tiles =>
    [
        new("OPEN_CAMPAIGN", "lobby.label.campaign", Campaign) { Click = LobbyClick.Campaign },
        new("OPEN_DUNGEON", "lobby.label.dungeon", Dungeons) { Click = LobbyClick.Dungeon, ShowsOpening = true },
    ];

    public IEnumerable<Destination> Ways => [Dungeons with { Tag = TileTags.UnlockAwakening }];
}
