using Thornvale.Client.Contracts.Market;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Shop;

/// <summary>What sets a market apart from the others.</summary>
/// <param name="Id">By which the server knows it.</param>
/// <param name="News">Tells that it has new goods.</param>
/// <param name="Currencies">With which players pay there.</param>
public sealed record MarketKind(MarketPanelTab Tab, string Id, NotificationType News, params CurrencyType[] Currencies)
{
    /// <summary>In the order of the tabs.</summary>
    public static IReadOnlyList<MarketKind> All { get; } =
    [
        new(MarketPanelTab.PLAYER_MARKET, Markets.PLAYER_MARKET, NotificationType.MARKET_REFRESH, CurrencyType.COIN, CurrencyType.GOLD),
        new(MarketPanelTab.GUILD_MARKET, Markets.GUILD_MARKET, NotificationType.GUILD_MARKET_REFRESH, CurrencyType.GUILD_COIN),
        new(MarketPanelTab.EVENT_MARKET, Markets.EVENT_MARKET, NotificationType.EVENT_MARKET_REFRESH, CurrencyType.EVENT_COIN),
        new(MarketPanelTab.ARENA_MARKET, Markets.ARENA_MARKET, NotificationType.ARENA_MARKET_REFRESH, CurrencyType.GOLD, CurrencyType.ARENA_COIN),
        new(MarketPanelTab.CUSTOM_MARKET, CustomMarket.CUSTOM_MARKET, NotificationType.CUSTOM_MARKET_REFRESH, CurrencyType.GOLD, CurrencyType.EVENT_COIN)
        {
            Tokens = [CurrencyType.UNCOMMON_EQUIPMENT_CURRENCY, CurrencyType.RARE_EQUIPMENT_CURRENCY, CurrencyType.EPIC_EQUIPMENT_CURRENCY, CurrencyType.LEGENDARY_EQUIPMENT_CURRENCY],
        },
    ];

    /// <summary>What only this market takes: it lies on the counter.</summary>
    public IReadOnlyList<CurrencyType> Tokens { get; private init; } = [];

    /// <summary>The key of its name.</summary>
    public string Label => $"market.tab.{Tab.ToString().ToLowerInvariant()}";

    /// <summary>Other goods can be asked for before their time.</summary>
    public bool CanRefresh => Tab is MarketPanelTab.PLAYER_MARKET or MarketPanelTab.ARENA_MARKET;
}
