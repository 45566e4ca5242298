/*
 * Builds the analytics events for loading, signing in, notifications, links, onboarding, the
 * profile and the markers of a screen recording. This part carries the class's primary
 * constructor, which hands the context and the GAME_PREPARATION category to EventBase for the
 * other parts as well. Methods mostly pass their arguments straight into parameters; the
 * exceptions turn ticks into seconds, cut or hide link contents, or condense inbox rewards into
 * text. The memory figure in StartGameEvent is a byte count shifted right by 20 bits, so
 * 4294967296 bytes are reported as "4096 MB".
 */
using System.Globalization;
using Thornvale.Client.Services.Reminders;

namespace Thornvale.Client.Analytics;

/// <summary>Start-up, signing in, help and the profile.</summary>
public sealed partial class GamePreparationEvents(AnalyticsContext context) : EventBase(context, EventCategories.GAME_PREPARATION)
{
    /// <summary>
    /// Passed as the category by Tag and Click, which keeps the recording's events together and
    /// apart from the class's default category.
    /// </summary>
    const string EMOTION_RECOGNITION = "emotion_recognition";

    /// <summary>
    /// Shared by the preloader, the loader and the connection failure, each of which reports its
    /// beginning and its end as two separate events.
    /// </summary>
    public enum StartEndAction { Start, End }
    public enum TosAction { View, Accept, Close_app, Link }
    public enum RateUsAction { VIEW, RATE, CLOSE }
    public enum FeedbackAction { SEND, CLOSE, THANKS }
    public enum ProfileAction { View, Change }

    /// <summary>Where in the game the player is, for a recording of the screen.</summary>
    public enum TagKeyword
    {
        /// <summary>
        /// Apart from INIT and EXIT, the keywords come in START and END pairs that bracket a
        /// stretch of the recording. Nothing here checks the pairing, so a caller that sends a
        /// START is responsible for the matching END, and a new place needs both members.
        /// </summary>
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

    public AnalyticsEvent TosEvent(TosAction action, string where) =>
        CreateEvent("terms_of_service").AddParam("Action", action).AddParam("Where", where);

    /// <summary>
    /// The loader id is the one value that ties a Start to its End, so both calls need the same id.
    /// LoaderEvent has the same parameters and differs in the event name.
    /// </summary>
    public AnalyticsEvent PreloaderEvent(StartEndAction action, string loaderId) =>
        CreateEvent("preloader").AddParam("Action", action).AddParam("Loader_id", loaderId);

    public AnalyticsEvent LoaderEvent(StartEndAction action, string loaderId) =>
        CreateEvent("loader").AddParam("Action", action).AddParam("Loader_id", loaderId);

    /// <param name="totalTime">In seconds.</param>
    public AnalyticsEvent LoaderProgressEvent(string loaderId, int totalTime, float connection, float scenes, float bundles, float downloadSpeed) =>
        CreateEvent("loader_progress").AddParam("Loader_id", loaderId).AddParam("Total_time", totalTime).AddParam("Connection", connection)
            .AddParam("Scenes", scenes).AddParam("Bundles", bundles).AddParam("Download_speed", downloadSpeed);

    /// <param name="deepLinkValue">Whoever knows it can redeem it, so it is only told that there was one.</param>
    public AnalyticsEvent StartGameEvent(IReadOnlyCollection<WaitingReward>? inboxRewards, string deepLinkValue) =>
        CreateEvent("start_game").AddParam("Ram", $"{GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20} MB")
            .AddParam("Inbox_rewards", GetInboxRewardsParam(inboxRewards)).AddParam("Deep_link_value", deepLinkValue == "" ? "" : "hidden");

    public AnalyticsEvent ConnectionFailure(StartEndAction action) => CreateEvent("connection_failure").AddParam("Action", action);

    /// <summary>
    /// Both arguments are ints, so swapping them would compile. The previous number comes first in
    /// the signature although "Current" is added first.
    /// </summary>
    public AnalyticsEvent MissingGamestateMessageEvent(int previous, int current) =>
        CreateEvent("missing_gamestate").AddParam("Current", current).AddParam("Previous", previous);

    public AnalyticsEvent LoginWindow(string action) => CreateEvent("start_game_login").AddParam("Action", action);
    public AnalyticsEvent OpenPolicyEvent(string where) => CreateEvent("privacy_policy").AddParam("Where", where);

    /// <summary>
    /// The opening time is read from Now while the event is built, so this has to be called when
    /// the notification is opened, not later. The "g" format with the invariant culture gives
    /// month, day, year, hours and minutes without seconds, the same on every device; the send time
    /// is passed on as the notification holds it.
    /// </summary>
    public AnalyticsEvent SystemNotification(SystemNotificationData notificationData) =>
        CreateEvent("notification").AddParam("Type", notificationData.Type).AddParam("SendTime", notificationData.FireTime)
            .AddParam("OpenTime", Now.ToString("g", CultureInfo.InvariantCulture));

    /// <param name="url">Its parameters are left out: they may open what is meant for the player alone.</param>
    public AnalyticsEvent OpenDeepLink(string url, string source) =>
        CreateEvent(EventCategories.EVENT, "hyperlink_in_game").AddParam("Source", source).AddParam("Link", url.Split('?')[0]);

    public AnalyticsEvent TutorialCompleted() => CreateEvent("tutorial_completed");

    public AnalyticsEvent OnboardingEvent(string segment, string step, string hero) =>
        CreateEvent("onboarding").AddParam("Segment", segment).AddParam("Step", step).AddParam("Chosen_hero", hero);

    /// <param name="action">A <see cref="BonfireScreenAction"/>.</param>
    public AnalyticsEvent BonfireScreenEvent(string action, string heroId) =>
        CreateEvent("bonfire_screen").AddParam("Action", action).AddParam("Hero_id", heroId);

    /// <param name="action">A <see cref="BonfireHeroAction"/>.</param>
    public AnalyticsEvent BonfireHeroEvent(string action, string heroId) =>
        CreateEvent("bonfire_hero").AddParam("Action", action).AddParam("Hero_id", heroId);

    /// <summary>
    /// The ticks are the TimeSpan kind, ten million to a second, and go out as "Time_offset" in
    /// seconds. Click converts its own in the same way, so for the two to line up, callers must
    /// measure both from the same starting point.
    /// </summary>
    public AnalyticsEvent Tag(TagKeyword keyword, long ticks) =>
        CreateEvent(EMOTION_RECOGNITION, "marking_tag").AddParam("Time_offset", Seconds(ticks)).AddParam("Tag_keyword", keyword);

    /// <summary>
    /// The pointer position is sent as received, with no scaling to the screen size, so its unit is
    /// whatever the caller uses.
    /// </summary>
    public AnalyticsEvent Click(string path, string id, float x, float y, long ticks) =>
        CreateEvent(EMOTION_RECOGNITION, "click").AddParam("Time_offset", Seconds(ticks)).AddParam("Item_path", path).AddParam("Item_id", id)
            .AddParam("Pointer_x", x).AddParam("Pointer_y", y);

    /// <summary>
    /// The stars are sent with VIEW and CLOSE too, not just with RATE, and their range is not
    /// checked.
    /// </summary>
    public AnalyticsEvent RateUsWindow(RateUsAction action, int stars) => CreateEvent("rate_us").AddParam("Action", action).AddParam("Stars", stars);
    public AnalyticsEvent RateUsFeedback(FeedbackAction action) => CreateEvent("feedback").AddParam("Action", action);
    public AnalyticsEvent LibraryOpen(string where) => CreateEvent("library_open").AddParam("Where", where);

    /// <summary>
    /// The argument called reason is reported as "Action". The new name itself is not sent, and
    /// ChangeProfileAvatar likewise leaves out which avatar was chosen.
    /// </summary>
    public AnalyticsEvent ChangeProfileName(ProfileAction reason) => CreateEvent("player_name").AddParam("Action", reason);
    public AnalyticsEvent ChangeProfileAvatar(ProfileAction reason) => CreateEvent("avatar").AddParam("Action", reason);

    /// <summary>
    /// The pattern fails for null as well as for an empty collection, so both give "none" and the
    /// mapping runs only when there is at least one reward. StartGameEvent uses the result for
    /// "Inbox_rewards", which therefore has a readable value even without rewards.
    /// </summary>
    public static string GetInboxRewardsParam(IReadOnlyCollection<WaitingReward>? inboxRewards) => inboxRewards is { Count: > 0 }
        ? RewardsFieldsHelper.PrepareRewardsMap(inboxRewards.Select(reward => reward.Item)).ToPrettyString()
        : "none";

    /// <summary>
    /// The cast comes before the division, which keeps the fraction: 15000000 ticks give 1.5, where
    /// dividing two longs would give 1. A float holds about seven digits, so very long spans lose
    /// their finest fractions.
    /// </summary>
    static float Seconds(long ticks) => (float)ticks / TimeSpan.TicksPerSecond;
}
