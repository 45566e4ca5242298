using Thornvale.Core.Model.State;

namespace Thornvale.Client.Analytics;

/// <summary>Start-up, signing in, help and the profile.</summary>
public sealed partial class GamePreparationEvents(AnalyticsContext context) : EventBase(context)
{
    const string EMOTION_RECOGNITION = "emotion_recognition";

    public enum StartEndAction { Start, End }
    public enum TosAction { View, Accept, Close_app, Link }
    public enum RateUsAction { VIEW, RATE, CLOSE }
    public enum FeedbackAction { SEND, CLOSE, THANKS }
    public enum ProfileAction { View, Change }

    /// <summary>Where in the game the player is, for a recording of the screen.</summary>
    public enum TagKeyword
    {
        INIT, TEAM_SELECTION_START, TEAM_SELECTION_END, BATTLE_START, BATTLE_END, NAVIGATION_START, NAVIGATION_END, PLAYER_PROFILE_START,
        PLAYER_PROFILE_END, EVENTS_START, EVENTS_END, CHAT_START, CHAT_END, SHOP_START, SHOP_END, HEROES_START, HEROES_END, MISSIONS_START,
        MISSIONS_END, ALTAR_START, ALTAR_END, PVP_START, PVP_END, LEXICON_START, LEXICON_END, MAIN_PROGRESSION_START, MAIN_PROGRESSION_END,
        SIDE_PROGRESSION_START, SIDE_PROGRESSION_END, GEAR_CRAFT_START, GEAR_CRAFT_END, INBOX_START, INBOX_END, TUTORIAL_START, TUTORIAL_END,
        VICTORY_START, VICTORY_END, DEFEAT_START, DEFEAT_END, EXIT,
    }

    public static class BonfireScreenAction
    {
        public const string VIEW = "View", CLICK = "Click";
    }

    public static class BonfireHeroAction
    {
        public const string VIEW = "View", CHANGE = "Change", BACK = "Back", INFO = "Info", CHOOSE = "Choose";
    }

    public AnalyticsEvent TosEvent(TosAction action, string where) => Preparation("terms_of_service").AddParam("Action", action).AddParam("Where", where);

    public AnalyticsEvent PreloaderEvent(StartEndAction action, string loaderId) =>
        Preparation("preloader").AddParam("Action", action).AddParam("Loader_id", loaderId);

    public AnalyticsEvent LoaderEvent(StartEndAction action, string loaderId) =>
        Preparation("loader").AddParam("Action", action).AddParam("Loader_id", loaderId);

    /// <param name="totalTime">In seconds.</param>
    public AnalyticsEvent LoaderProgressEvent(string loaderId, int totalTime, float connection, float scenes, float bundles, float downloadSpeed) =>
        Preparation("loader_progress").AddParam("Loader_id", loaderId).AddParam("Total_time", totalTime).AddParam("Connection", connection)
            .AddParam("Scenes", scenes).AddParam("Bundles", bundles).AddParam("Download_speed", downloadSpeed);

    public AnalyticsEvent StartGameEvent(IReadOnlyCollection<WaitingReward>? inboxRewards, string deepLinkValue) =>
        Preparation("start_game").AddParam("Ram", $"{GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20} MB")
            .AddParam("Inbox_rewards", GetInboxRewardsParam(inboxRewards)).AddParam("Deep_link_value", deepLinkValue);

    public AnalyticsEvent ConnectionFailure(StartEndAction action) => Preparation("connection_failure").AddParam("Action", action);

    public AnalyticsEvent MissingGamestateMessageEvent(int previous, int current) =>
        Preparation("missing_gamestate").AddParam("Current", current).AddParam("Previous", previous);

    public AnalyticsEvent LoginWindow(string action) => Preparation("start_game_login").AddParam("Action", action);
    public AnalyticsEvent OpenPolicyEvent(string where) => Preparation("privacy_policy").AddParam("Where", where);

    public AnalyticsEvent OpenDeepLink(string url, string source) =>
        CreateEvent(EventCategories.EVENT, "hyperlink_in_game").AddParam("Source", source).AddParam("Link", url);

    public AnalyticsEvent TutorialCompleted() => Preparation("tutorial_completed");

    public AnalyticsEvent OnboardingEvent(string segment, string step, string hero) =>
        Preparation("onboarding").AddParam("Segment", segment).AddParam("Step", step).AddParam("Chosen_hero", hero);

    /// <param name="action">A <see cref="BonfireScreenAction"/>.</param>
    public AnalyticsEvent BonfireScreenEvent(string action, string heroId) =>
        Preparation("bonfire_screen").AddParam("Action", action).AddParam("Hero_id", heroId);

    /// <param name="action">A <see cref="BonfireHeroAction"/>.</param>
    public AnalyticsEvent BonfireHeroEvent(string action, string heroId) =>
        Preparation("bonfire_hero").AddParam("Action", action).AddParam("Hero_id", heroId);

    public AnalyticsEvent Tag(TagKeyword keyword, long ticks) =>
        CreateEvent(EMOTION_RECOGNITION, "marking_tag").AddParam("Time_offset", Seconds(ticks)).AddParam("Tag_keyword", keyword);

    public AnalyticsEvent Click(string path, string id, float x, float y, long ticks) =>
        CreateEvent(EMOTION_RECOGNITION, "click").AddParam("Time_offset", Seconds(ticks)).AddParam("Item_path", path).AddParam("Item_id", id)
            .AddParam("Pointer_x", x).AddParam("Pointer_y", y);

    public AnalyticsEvent RateUsWindow(RateUsAction action, int stars) => Preparation("rate_us").AddParam("Action", action).AddParam("Stars", stars);
    public AnalyticsEvent RateUsFeedback(FeedbackAction action) => Preparation("feedback").AddParam("Action", action);
    public AnalyticsEvent LibraryOpen(string where) => Preparation("library_open").AddParam("Where", where);
    public AnalyticsEvent LibraryInfo(string section, string title) =>
        Preparation("library_info").AddParam("Section", section).AddParam("Info_title", title);
    public AnalyticsEvent ChangeProfileName(ProfileAction reason) => Preparation("player_name").AddParam("Action", reason);
    public AnalyticsEvent ChangeProfileAvatar(ProfileAction reason) => Preparation("avatar").AddParam("Action", reason);

    /// <summary>Amounts by name, with those of one name summed.</summary>
    public static string GetInboxRewardsParam(IReadOnlyCollection<WaitingReward>? inboxRewards) => inboxRewards is { Count: > 0 }
        ? $"{{{string.Join(", ", inboxRewards.GroupBy(reward => reward.Item.Name).Select(same => $"'{same.Key}': '{same.Sum(reward => reward.Item.Amount)}'"))}}}"
        : "none";

    AnalyticsEvent Preparation(string name) => CreateEvent(EventCategories.GAME_PREPARATION, name);

    static float Seconds(long ticks) => (float)ticks / TimeSpan.TicksPerSecond;
}
