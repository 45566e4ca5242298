using static Thornvale.Client.Ui.Navigation.ApplicationFeatures;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>A feature's element that decides itself whether the player may leave for anywhere, as a battle does.</summary>
public interface INavigationElementOptions
{
    bool CanNavigateAnywhere { get; }
}

/// <summary>What holds for some features only.</summary>
static class FeatureRules
{
    public static bool CanNavigateAnywhere(NavigationManager.IElement? element, string? feature) =>
        element is INavigationElementOptions options ? options.CanNavigateAnywhere
        : feature is not (null or LOADING_SCREEN or DISCONNECTED or TERMS_OF_SERVICE or INVALID_VERSION or LEVEL_UP_NOTIFICATION or NEW_HERO_NOTIFICATION
            or NEW_DRAGON_NOTIFICATION or LOGOUT);

    /// <summary>Some are lessons themselves, and others show something only for a moment.</summary>
    public static bool LeavesLessonsToOthers(NavigationManager.IElement? element, string? feature) =>
        CanNavigateAnywhere(element, feature) && feature is not (TUTORIAL_BATTLE or TUTORIAL_HEX_BATTLE or STARTING_HERO_SELECTION or CUTSCENE);

    /// <summary>Whether the player who opens one feature comes back to the one that is left. From one event he goes on to another.</summary>
    public static bool CanGoBackToFeature(string opened, string? left) =>
        (opened != left || opened == EVENTS) && (opened, left) is not (EVENTS, COMPETITION_BATTLE)
        && left is not (LOADING_SCREEN or DISCONNECTED or TERMS_OF_SERVICE or LOGOUT or LEVEL_UP_NOTIFICATION or TUTORIAL_BATTLE or TUTORIAL_HEX_BATTLE
            or STARTING_HERO_SELECTION or EVENT_BATTLE);

    /// <summary>Notification that fill the screen come before these.</summary>
    public static bool CanShowFullscreenNotifications(string feature) =>
        feature is LOBBY or REGION_MAP or HEX_MAP or SCROLLS_ALTAR or FORGE or HEROES or GUILDS or MARKET or CALENDARS or STARTING_HERO_SELECTION;

    /// <summary>Going back ends here.</summary>
    public static bool NavigationRootFeature(string feature) => feature == LOBBY;

    /// <summary>There is nothing behind these, nor before the first one.</summary>
    public static bool NothingBehind(string? feature) => feature is null or LOBBY or DISCONNECTED or INVALID_VERSION;
}
