/*
 * Builds the analytics events for shops, news, the inbox, missions, timed events, the battle pass,
 * and changes of resources, shards and player level. Callers pass plain values, and each method
 * returns a finished event made by chaining parameters onto CreateEvent. Several of the
 * timed-event methods give EventCategories.EVENT explicitly, which sets them apart from the calls
 * that pass a name alone. Rewards go through RewardsFieldsHelper or the private PrizeType helper,
 * so that related events describe prizes in the same form.
 */
using Thornvale.Client.Contracts.Market;

namespace Thornvale.Client.Analytics;

/// <summary>Markets, the inbox, missions, timed events and the battle pass.</summary>
public sealed partial class GamePreparationEvents
{
    /// <summary>
    /// InboxChange lower-cases the member name before sending it, so ADD is reported as "add".
    /// Renaming a member therefore changes the reported text.
    /// </summary>
    public enum InboxAction { ADD, REMOVE }
    /// <summary>
    /// Used for daily missions as well as for the missions of timed events, so both report
    /// completing and claiming with the same values.
    /// </summary>
    public enum EventAction { COMPLETE, CLAIM }
    public enum SimpleAction { CLICK, VIEW }

    public static class ItemBuyAction
    {
        public const string VIEW = "View", BUY = "Buy";
    }

    public static class Store
    {
        public const string GAME_SHOP = "Game_Shop", GUILD = "Guild", EVENT = "Event_shop", ARENA = "Arena_shop";

        /// <summary>
        /// Takes the Store of the first market whose Id equals the given one, so with duplicate ids
        /// the order of MarketKind.All decides. An id without a match gives an empty string instead
        /// of an exception, and callers have to expect that as a store name.
        /// </summary>
        public static string GetAnalyticsStoreFromMarketId(string? marketId) => MarketKind.All.FirstOrDefault(market => market.Id == marketId)?.Store ?? "";
    }

    public static class PodButtonType
    {
        /// <summary>
        /// CLAIM does more than label the button: PodActionEvent compares against it and maps the
        /// reward items into "Prizes" for that value alone. With the other buttons "Prizes" is
        /// passed as null and the reward items are not read.
        /// </summary>
        public const string GO_TO = "go_to", CLAIM = "claim", POD_SCREEN = "pod_screen", POPUP_INFO = "popup_info";
    }

    /// <summary>
    /// Opening and closing share the name "news_info" and differ in "Action", so both calls are
    /// needed to see how a news item was left.
    /// </summary>
    public AnalyticsEvent NewsInfoOpen(int newsId) => CreateEvent("news_info").AddParam("Action", "View").AddParam("News_id", newsId);
    public AnalyticsEvent NewsInfoClose(int newsId) => CreateEvent("news_info").AddParam("Action", "Close").AddParam("News_id", newsId);

    /// <param name="action">An <see cref="ItemBuyAction"/>.</param>
    /// <param name="store">A <see cref="Store"/>.</param>
    public AnalyticsEvent MarketItemBought(string action, string itemType, string itemName, int cost, string store) =>
        CreateEvent("buy_gs").AddParam("Action", action).AddParam("Type", itemType).AddParam("Item_Id", itemName).AddParam("Price", cost)
            .AddParam("Store", store);

    /// <summary>
    /// "Price" holds a word here, "Free" or "HC", while MarketItemBought puts a number under the
    /// same key. The amount paid for a refresh is not part of the event.
    /// </summary>
    public AnalyticsEvent MarketRefresh(string store, bool isFree) =>
        CreateEvent("refresh_gs").AddParam("Store", store).AddParam("Price", isFree ? "Free" : "HC");

    /// <summary>
    /// The index is sent as given, without a shift, so the caller's numbering is what appears as
    /// Slot_number.
    /// </summary>
    public AnalyticsEvent MarketSlotBought(int slotIndex) => CreateEvent("unlock").AddParam("Slot_number", slotIndex);

    public AnalyticsEvent InboxCollectEvent(string itemName, int amount, WaitingRewardType rewardType) =>
        CreateEvent("inbox_collect").AddParam("Item_id", itemName).AddParam("Amount", amount).AddParam("Type", rewardType);

    /// <summary>
    /// The doubled braces are literal braces in an interpolated string, so "wood" and 5 become
    /// {'wood': '5'}, with the amount quoted as text. Lower-casing with the invariant culture keeps
    /// the action the same whatever language the device uses.
    /// </summary>
    public AnalyticsEvent InboxChange(InboxAction action, string changedItemName, int changedItemAmount) =>
        CreateEvent("inbox_change").AddParam("Action", action.ToString().ToLowerInvariant())
            .AddParam("Changed_item", $"{{'{changedItemName}': '{changedItemAmount}'}}");

    /// <summary>
    /// The day is sent as text with a prefix: 3 becomes "day3". It is not checked or shifted.
    /// </summary>
    public AnalyticsEvent ClaimDailyReward(int day, string calendar) =>
        CreateEvent("daily_rewards").AddParam("Day", $"day{day}").AddParam("Calendar", calendar);

    public AnalyticsEvent ClaimDailyMission(EventAction action, string missionId, string missionType) =>
        CreateEvent("daily_mission").AddParam("Action", action).AddParam("Mission_name", missionId).AddParam("Type", missionType);

    public AnalyticsEvent DailyMissionGoTo(string missionId) => CreateEvent("go_button").AddParam("Mission_name", missionId);

    public AnalyticsEvent EventOpen(string eventId, SimpleAction action, long timeLeft) =>
        CreateEvent(EventCategories.EVENT, "event_open").AddParam("Action", action).AddParam("Id", eventId).AddParam("Time_left", timeLeft);

    /// <summary>
    /// The argument eventType is what goes out as "Mission_name", next to the event's own id; both
    /// are strings, so mixing them up would still compile.
    /// </summary>
    public AnalyticsEvent EventMission(string eventId, string eventType, EventAction action, int prizeIndex, long timeLeft) =>
        CreateEvent(EventCategories.EVENT, "event_mission").AddParam("Action", action).AddParam("Id", eventId).AddParam("Mission_name", eventType)
            .AddParam("Prize_index", prizeIndex).AddParam("Time_left", timeLeft);

    /// <summary>
    /// Casting the category to object changes the static type by which the AddParam overload is
    /// chosen; without the cast the call could bind to another one. The amount is sent apart from
    /// the type, so "Prize_type" stays a name that can be grouped.
    /// </summary>
    public AnalyticsEvent EventPrizes(string eventId, GameItem prize, string? prizeDetails, GameItemCategory prizeCategory, long timeLeft) =>
        CreateEvent(EventCategories.EVENT, "event_prizes").AddParam("Prize_category", (object)prizeCategory)
            .AddParam("Prize_type", PrizeType(prize, prizeDetails)).AddParam("Prize_amount", prize.Amount).AddParam("Id", eventId)
            .AddParam("Time_left", timeLeft);

    /// <param name="tabIndex">-1 for an event without tabs.</param>
    public AnalyticsEvent SubEventPrizes(string eventId, GameItem prize, string? prizeDetails, string subEventName, int prizeIndex, int tabIndex,
        string resetMethod) =>
        CreateEvent(EventCategories.EVENT, "subevent_prizes").AddParam("Event_id", eventId).AddParam("Prize_type", PrizeType(prize, prizeDetails))
            .AddParam("Prize_amount", prize.Amount).AddParam("SubEvent_id", subEventName).AddParam("SubEvent_type", resetMethod)
            .AddParam("Prize_index", prizeIndex).AddParamIfSet("Tab_index", tabIndex == -1 ? null : $"{tabIndex}");

    /// <param name="eventName">Also names the event.</param>
    public AnalyticsEvent EventMissionComplete(string eventName) => CreateEvent(EventCategories.EVENT, eventName);

    /// <summary>
    /// The amount is passed on with its sign, so a caller has to hand over a negative number if a
    /// loss is to look different from a gain.
    /// </summary>
    public AnalyticsEvent ResourceChange(string command, string location, string resourceId, int resourceChange) =>
        CreateEvent("resource_change").AddParam("Resource", resourceId).AddParam("Command", command).AddParam("Location", location)
            .AddParam("Amount", resourceChange);

    public AnalyticsEvent ShardsChange(int amountChanged, string type) =>
        CreateEvent("shards_change").AddParam("Amount", amountChanged).AddParam("Type", type);

    /// <param name="buttonType">A <see cref="PodButtonType"/>.</param>
    public AnalyticsEvent PodActionEvent(string where, string buttonType, int index, string podId, string difficulty,
        IEnumerable<RewardItem> rewardItems) =>
        CreateEvent("pod_action").AddParam("Where", where).AddParam("Button_type", buttonType).AddParam("Challenge_no", index)
            .AddParam("Challenge_id", podId).AddParam("Challenge_difficulty", difficulty)
            .AddParam("Prizes", buttonType == PodButtonType.CLAIM ? RewardsFieldsHelper.PrepareRewardsMap(rewardItems) : null);

    /// <summary>
    /// The rewards are mapped on each call, unlike in PodActionEvent, so rewardItems is needed here
    /// every time.
    /// </summary>
    public AnalyticsEvent ClaimBattlePassReward(int rewardPrestige, int rewardLevel, IEnumerable<RewardItem> rewardItems, string path,
        string tab) =>
        CreateEvent("battle_pass_reward").AddParam("Prestige", rewardPrestige).AddParam("Level", rewardLevel)
            .AddParam("Prizes", RewardsFieldsHelper.PrepareRewardsMap(rewardItems)).AddParam("Path", path).AddParam("Tab", tab);

    public AnalyticsEvent LevelUpPlayer(int level, int prestige) =>
        CreateEvent("level_up_player").AddParam("Level", level).AddParam("Prestige", prestige);

    public AnalyticsEvent PrestigeUpPlayer(int prestige) => CreateEvent("prestige_up").AddParam("Prestige", prestige);

    /// <summary>
    /// Shared by EventPrizes and SubEventPrizes so that a prize has the same name in both. Null or
    /// empty details leave the bare name, which avoids a trailing underscore: "Shard" with "Fire"
    /// gives "Shard_Fire", and with null gives "Shard".
    /// </summary>
    static string PrizeType(GameItem prize, string? details) => string.IsNullOrEmpty(details) ? prize.Name : $"{prize.Name}_{details}";
}
