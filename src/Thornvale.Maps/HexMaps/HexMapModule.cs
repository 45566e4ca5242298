using Autofac;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Services.Maps;
using Thornvale.Maps.HexMaps.Details;
using Thornvale.Maps.HexMaps.Grind;
using Thornvale.Maps.HexMaps.Lessons;
using Thornvale.Maps.HexMaps.Stars;
using static Thornvale.Client.Ui.Windows.FeatureAvailabilityWindowHelper;

namespace Thornvale.Maps.HexMaps;

public sealed class HexMapFeatureEntry() : FeatureEntryBase(ApplicationFeatures.HEX_MAP, "HexScene")
{
    /// <summary>HexMap/GRIND?mapId=witch_rift&amp;difficulty=HARD. Only the map is needed.</summary>
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        var (mapId, difficulty) = ("", Difficulty.NORMAL);
        foreach (var parameter in parameters)
        {
            if (parameter.Name == "mapId") mapId = parameter.Value;
            if (parameter.Name == "difficulty") difficulty = Enum.TryParse(parameter.Value, out Difficulty known) ? known : Difficulty.UNDEFINED;
        }
        parsedParameters = mapId.Length == 0 ? null : new HexSceneParameters(mapId, difficulty)
        {
            ViewType = path.Count == 0 ? HexSceneParameters.Mode.DEFAULT
                : Enum.TryParse(path[0], out HexSceneParameters.Mode mode) ? mode : HexSceneParameters.Mode.MAP,
        };
        return parsedParameters != null;
    }
}

public sealed class HexMapModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<HexMapService>();
        services.Single<HexScene>();
        services.Single<HexSceneTopView>();
        services.Single<HexMapPanel>();
        services.Single<UnlockedContents>();
        services.Single<HexBattleWindows>();
        services.Single<GrindPanel>();
        services.Single<StarsRewardsPanel>();
        services.Single<BattleHexDetailPanel>();
        services.Single<PlaceHexDetailPanel>();
        services.Single<HexMapHandlers>();
        services.Single<BattleHexMapHandler>();
        services.Single<TileHexMapHandler>();
        services.Single<DefaultHexMapHandler>();
    }

    public IEnumerable<string> Scenes => ["HexScene"];

    public IEnumerable<IFeatureEntry> Features => [new HexMapFeatureEntry()];

    public IEnumerable<Destination> Ways =>
    [
        Rift("ashen_woods", TileTags.UnlockDungeon1),
        Rift("profaned_grove", TileTags.UnlockDungeon2) with
        {
            Unlocked = windows => CreateRiftUnlockedWindow(windows, "profaned_grove"), Introduction = ContentType.PROFANED_GROVE_FEATURE,
        },
        Destinations.WitchRift,
    ];

    static Destination Rift(string mapId, string tag) =>
        new(ApplicationFeatures.HEX_MAP) { Parameters = new HexSceneParameters(mapId, Difficulty.NORMAL), Tag = tag };
}
