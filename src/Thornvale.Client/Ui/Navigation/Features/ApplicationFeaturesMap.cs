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
        "TopBar", "BottomBar", "CommonWindows", "CommonToasts", "CommonTooltips", "CommonElements", "DialogPanel", "CrmWindows", "ClickerPanel", "ErrorPanelScene",
        "IconsOverlayScene", "MissingElementsWindow", "NotificationSideBar", "LogoutScene", "GameResources", "WebViewHelp", "LevelUpNotification",
        "NewHeroNotification", "NewDragonNotification",
    ];

    /// <summary>What most players open soon, so that nobody waits for it later. All other scenes load when they are first opened.</summary>
    public static readonly string[] StartingScenes =
    [
        "RegionMap", "HexScene", "CalendarsScene", "HeroesScene2", "PlayerProfile", "ScrollsAltarScene", "Lobby",
        "StartingHeroSelection", "GenericTeamSelection", "BattlefieldScene", "BattleSummaryScene", "MissionsScene", "Chat", "Shop",
    ];

    public IReadOnlyDictionary<string, IFeatureEntry> FeaturesMap { get; } = modules.SelectMany(module => module.Features).ToDictionary(entry => entry.Name);

    /// <summary>All scenes that load before the lobby.</summary>
    public IReadOnlyList<string> BootScenes { get; } = [.. EssentialScenes.Concat(modules.SelectMany(module => module.Scenes)).Concat(StartingScenes).Distinct()];
}
