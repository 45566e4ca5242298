using Thornvale.Client.App;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>All features by their names, as their modules brought them, and the scenes that load before the lobby.</summary>
public sealed class ApplicationFeaturesMap(IReadOnlyCollection<IFeatureModule> modules)
{
    /// <summary>What the player may see before the game is loaded.</summary>
    public static readonly string[] PreliminaryScenes = ["TermsOfService", "Disconnected", "InvalidVersion", "LoadingScreen"];

    /// <summary>What all features lean on.</summary>
    public static readonly string[] EssentialScenes =
    [
        "TopBar", "BottomBar", "CommonWindows", "CommonToasts", "CommonTooltips", "CommonElements",
        "DialogPanel", "ClickerPanel", "NotificationSideBar", "WebViewHelp",
    ];

    /// <summary>All ways in on the map of the lobby.</summary>
    public IReadOnlyList<LobbyTile> Tiles { get; } = [.. modules.SelectMany(module => module.Tiles)];

    IEnumerable<Destination> Ways => field ??= [.. Tiles.Select(tile => tile.Way).Concat(modules.SelectMany(module => module.Ways))];

    /// <summary>What a place on a map opens, by its tags. The first tag that opens anything counts.</summary>
    public Destination? OpenedBy(IEnumerable<string> tags) =>
        tags.Where(tag => tag.Length > 0).Select(tag => Ways.FirstOrDefault(way => way.Tag == tag)).FirstOrDefault(way => way != null);

    /// <summary>What the player must have reached for a feature, where there is anything. Maps of regions open in their own way.</summary>
    public Destination? NeededFor(string feature, object? parameters)
    {
        if (feature is ApplicationFeatures.SPARRING or ApplicationFeatures.SET_SPARRING_TEAM) feature = ApplicationFeatures.PVP;
        return Ways.FirstOrDefault(way => way.Feature == feature && way.Content != ContentType.NONE && way.Means(parameters));
    }

    public IReadOnlyDictionary<string, IFeatureEntry> FeaturesMap { get; } = modules.SelectMany(module => module.Features).ToDictionary(entry => entry.Name);

    /// <summary>All scenes that load before the lobby. The others load when they are first opened.</summary>
    public IReadOnlyList<string> BootScenes { get; } = [.. EssentialScenes, .. modules.SelectMany(module => module.Scenes)];
}
