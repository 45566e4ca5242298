/*
 * Builds the events for shop offers, purchases, missing currency, boosters, bonuses and gifts.
 * Each public method makes one event from its arguments and returns it, and reward lists go
 * through RewardsFieldsHelper to become maps. Events fall under the shop category except
 * GuildOffer, which names the guild category itself. Several methods replace missing values with a
 * fixed word such as "none", so that the field is still filled.
 */
namespace Thornvale.Client.Analytics;

/// <summary>What the player is offered and what he spends.</summary>
public sealed class ShopEvents(AnalyticsContext context) : EventBase(context, EventCategories.SHOP)
{
    public enum ShopInfoAction { View, Close }
    public enum ShopAction { View, Buy, Cancel, Claim }
    /// <summary>
    /// ShopInfo and ShopBuy send either the member's name or the caller's currency code, and they
    /// draw the line differently: SOFT_CURRENCY goes out as the code in ShopInfo but as its own
    /// name in ShopBuy.
    /// </summary>
    public enum ShopBuyCurrency { Hard_currency, Real_money, SOFT_CURRENCY }
    public enum EnergyBuySource { None, Battle, TeamSelection, CurrencyBar }
    public enum NotEnoughCurrencyAction { View, GoToShop, Cancel }
    public enum BoostAction { VIEW, GO_TO_SHOP }
    public enum TopUpBonusAction { VIEW, GO_TO_SHOP }
    /// <summary>
    /// GuildOffer reports anonymity for Buy alone, as "Yes" or "No"; for View it passes null to
    /// AddParamIfSet.
    /// </summary>
    public enum GuildOfferAction { View, Buy }
    public enum ShopBuySource
    {
        Main, Popup_portal, Portal_quick_buy, Storage_buy, Collection_buy, Guild_gift_popup, BattlePass, player_gift, Lobby, DragonsTavern,
    }

    /// <summary>
    /// Values for the action of SendGiftOffer. That method sends "none" for a null or empty
    /// promotion id, for null content and for unknown anonymity. Known anonymity is written as
    /// "True" or "False", unlike the "Yes" and "No" of GuildOffer. Its context parameter is a
    /// string sent as Window and hides the analytics context of the same name.
    /// </summary>
    public static class SendGiftOfferAction
    {
        public const string VIEW = "VIEW", CLOSE = "CLOSE", BUY = "BUY";
    }

    /// <summary>
    /// Only Hard_currency is sent by name; for the other currencies the caller must supply
    /// currencyCode, or Currency has no value.
    /// </summary>
    public AnalyticsEvent ShopInfo(ShopInfoAction action, string type, string amount, string price, ShopBuyCurrency currency, string? currencyCode,
        string source, IEnumerable<RewardItem> content, string itemId, string promotionId, string promotionSeriesId) =>
        CreateEvent("info").AddParam("Action", action).AddParam("Type", type).AddParam("Item_amount", amount).AddParam("Price", price)
            .AddParam("Currency", currency == ShopBuyCurrency.Hard_currency ? $"{currency}" : currencyCode).AddParam("Source", source)
            .AddParam("Content", RewardsFieldsHelper.PrepareRewardsMap(content)).AddParam("Item_Id", itemId).AddParam("Promotion_id", promotionId)
            .AddParam("PromotionSeries_id", promotionSeriesId);

    /// <summary>
    /// Only Real_money uses currencyCode here, so it may be null for the other two currencies.
    /// </summary>
    public AnalyticsEvent ShopBuy(ShopAction shopAction, string type, string itemId, string amount, string price, ShopBuyCurrency currency,
        string status, string source, string? currencyCode, string promotionId, string promotionSeriesId) =>
        CreateEvent("buy").AddParam("Action", shopAction).AddParam("Type", type).AddParam("Item_Id", itemId).AddParam("Item_amount", amount)
            .AddParam("Price", price).AddParam("Currency", currency == ShopBuyCurrency.Real_money ? currencyCode : $"{currency}")
            .AddParam("Status", status).AddParam("Source", source).AddParam("Promotion_id", promotionId)
            .AddParam("PromotionSeries_id", promotionSeriesId);

    /// <summary>
    /// The cast makes AddParam receive an object, so removing it could select another overload and
    /// alter the tab's name in the data.
    /// </summary>
    public AnalyticsEvent TabSwitch(ShopItemCategory category) => CreateEvent("tab_switch").AddParam("Tab_name", (object)category);
    public AnalyticsEvent FreeScroll(ShopAction action, string type) => CreateEvent("free_scroll").AddParam("Action", action).AddParam("Type", type);

    public AnalyticsEvent EnergyBuy(ShopAction action, EnergyBuySource source) =>
        CreateEvent("energy_buy").AddParam("Action", action).AddParam("Source", source);

    /// <summary>
    /// Shares EnergyBuySource with EnergyBuy; only the event's name tells tickets from energy, so a
    /// source added for one is open to both.
    /// </summary>
    public AnalyticsEvent TokenBuy(ShopAction action, EnergyBuySource source) =>
        CreateEvent("pvp_ticket_buy").AddParam("Action", action).AddParam("Source", source);

    public AnalyticsEvent NotEnoughCurrency(NotEnoughCurrencyAction currencyAction, string windowId, string currency) =>
        CreateEvent("not_enough_currency").AddParam("Action", currencyAction).AddParam("Id", windowId).AddParam("Currency", currency);

    /// <summary>
    /// The item name is upper-cased without regard to the device's language, so one currency always
    /// gives one value.
    /// </summary>
    public AnalyticsEvent CurrencyPanelClicked(Currency currency) => CreateEvent("currency_bar").AddParam("Currency", currency.Item.ToUpperInvariant());

    /// <summary>
    /// Shares the event name "lobby_boosters_icon" with RiftLobbyBooster, so a query on that name
    /// finds both; only this one has a Source.
    /// </summary>
    public AnalyticsEvent LobbyBooster(GamePreparationEvents.LobbyClick click, BoostAction action, string source) =>
        CreateEvent("lobby_boosters_icon").AddParam("Button", click).AddParam("Action", action).AddParam("Source", source);

    /// <summary>
    /// The rift's id becomes part of the action, so rift "7" gives "GO_TO_RIFT_7" and the set of
    /// actions grows with the rifts.
    /// </summary>
    public AnalyticsEvent RiftLobbyBooster(GamePreparationEvents.LobbyClick click, string riftId) =>
        CreateEvent("lobby_boosters_icon").AddParam("Button", click).AddParam("Action", $"GO_TO_RIFT_{riftId}");

    public AnalyticsEvent TopUpBonus(TopUpBonusAction action, string source, string type) =>
        CreateEvent("topup_bonus").AddParam("Action", action).AddParam("Source", source).AddParam("Type", type);

    /// <param name="itemsForOthers">What each of the other members gets.</param>
    public AnalyticsEvent GuildOffer(GuildOfferAction action, IEnumerable<RewardItem> items, IEnumerable<RewardItem> itemsForOthers,
        bool isAnonymous) =>
        CreateEvent(EventCategories.GUILD, "guild_gift_offer").AddParam("Action", action)
            .AddParam("Own_prizes", RewardsFieldsHelper.PrepareRewardsMap(items))
            .AddParam("Members_prizes", RewardsFieldsHelper.PrepareRewardsMap(itemsForOthers))
            .AddParamIfSet("Anonymity", action != GuildOfferAction.Buy ? null : isAnonymous ? "Yes" : "No");

    /// <summary>
    /// Threshold tests canBuy first: when it is false the value is "unFilled", even if isFull is
    /// true. When it is true, isFull decides between "Full" and "canBuy". A time left of zero or
    /// less is sent as -1, so 90 stays 90 while 0 and -5 both become -1.
    /// </summary>
    public AnalyticsEvent AccumulatorOffer(string promoId, string mainItemType, int mainItemAmount, bool canBuy, bool isFull, long secondsLeft) =>
        CreateEvent("accumulator_offer").AddParam("Promotion_id", promoId).AddParam("Type", mainItemType).AddParam("Amount", mainItemAmount)
            .AddParam("Threshold", !canBuy ? "unFilled" : isFull ? "Full" : "canBuy").AddParam("Time_left", secondsLeft > 0 ? secondsLeft : -1);

    /// <summary>
    /// The promotion id is an int here, whereas the other shop events take it as a string.
    /// </summary>
    public AnalyticsEvent PathRewards(string action, string price, string type, int amount, string step, int promoId) =>
        CreateEvent("path_rewards").AddParam("Action", action).AddParam("Price", price).AddParam("Type", type).AddParam("Amount", amount)
            .AddParam("Step", step).AddParam("Promotion_id", promoId);

    /// <param name="action">A <see cref="SendGiftOfferAction"/>.</param>
    public AnalyticsEvent SendGiftOffer(string? buyerGuildId, string? receiverGuildId, int buyerId, int receiverId, string context, string action,
        string? promotionId, IEnumerable<RewardItem>? content, string source, bool? isAnonymous) =>
        CreateEvent("player_gift_offer")
            .AddParam("Guild_ids", BuyerAndReceiver(GuildOf(buyerGuildId), GuildOf(receiverGuildId)))
            .AddParam("Gifted_users", BuyerAndReceiver($"{buyerId}", $"{receiverId}")).AddParam("Window", context).AddParam("Action", action)
            .AddParam("Promotion_id", string.IsNullOrEmpty(promotionId) ? "none" : promotionId)
            .AddParam("Content", content == null ? "none" : RewardsFieldsHelper.PrepareRewardsMap(content)).AddParam("Source", source)
            .AddParam("Anonymity", isAnonymous?.ToString() ?? "none");

    /// <summary>
    /// Keeps the buyer ahead of the receiver, as an ordered dictionary holds its insertion order.
    /// SendGiftOffer uses it for guilds and for users, so both fields have the same two keys.
    /// </summary>
    static OrderedDictionary<string, string> BuyerAndReceiver(string buyer, string receiver) => new() { ["buyer"] = buyer, ["receiver"] = receiver };
    /// <summary>
    /// Gives a player without a known guild a placeholder, so neither side of Guild_ids is left
    /// empty.
    /// </summary>
    static string GuildOf(string? id) => string.IsNullOrEmpty(id) ? "guild_unknown" : id;
}
