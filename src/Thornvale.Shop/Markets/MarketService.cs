using Thornvale.Client.Contracts.Market;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Shop;

/// <summary>What players do on markets, and what they can do there now.</summary>
public sealed class MarketService(Gamestate gamestate, ActiveFeaturesService switches, InGameNotificationsService notifications, MarketEnterMessage enter,
    MarketRefreshMessage refresh, MarketUnlockSlotMessage unlockSlot, MarketBuyItemMessage buyItem, CustomMarketBuyItemMessage buyCustomItem)
{
    const string FreeRefresh = "market_refresh";

    public int GetAvailableMarketRefreshAmount() => gamestate.GameItems.GetAmount(FreeRefresh);
    public int GetFreeMarketRefreshBonusAmount() => gamestate.Commander.VipBoost?.FreeMarketRefreshBonus ?? 0;
    public bool IsFreeRefreshAvailable() => GetAvailableMarketRefreshAmount() > 0;

    /// <summary>The player is told that a refresh costs nothing, in place of its price.</summary>
    public bool ShowsFreeRefresh(MarketKind market) =>
        market.Id == Markets.PLAYER_MARKET && IsFreeRefreshAvailable() && switches.IsFeatureActive(Features.FREE_MARKET_REFRESH);

    /// <summary>Only the player's own market always has something else. Others do as long as a slot is left that makes room.</summary>
    public bool ShouldShowRefreshButton(MarketKind market) => market.CanRefresh && (market.Id == Markets.PLAYER_MARKET
        || gamestate.Markets.GetItem(market.Id)?.Slots.Exists(slot => slot is { OverrideGlobalNoRefreshCondition: true, Limit.Left: > 0 }) == true);

    public bool IsVisible(MarketKind market) => market.IsOpen(switches);

    public bool HasNews(MarketKind market) => gamestate.NotificationCollection.Has(market.News);
    public void RemoveNews(MarketKind market) => notifications.Clear(market.News);

    /// <summary>New goods come along with the answer, if it is time.</summary>
    public Task<MessageResult> EnterMarket() => enter.SendAsync(new());

    public async Task<Result> RefreshMarket(string market) => await refresh.SendAsync(new() { MarketType = market });
    public async Task<Result> UnlockSlot(string market, int slot) => await unlockSlot.SendAsync(new() { MarketType = market, index = slot });

    /// <returns>What the player has now.</returns>
    public async Task<Result<RewardItem?>> BuyItem(string market, int slot, string item)
    {
        if (market == CustomMarket.CUSTOM_MARKET)
        {
            var custom = await buyCustomItem.SendAsync(new() { Index = slot, ItemName = item });
            return new(custom, custom.Response.BoughtItem);
        }
        var answer = await buyItem.SendAsync(new() { MarketType = market, index = slot, ItemName = item });
        return new(answer, answer.Response.BoughtItem);
    }
}
