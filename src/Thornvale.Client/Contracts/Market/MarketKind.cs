using Thornvale.Client.Services.Switches;
using Stores = Thornvale.Client.Analytics.GamePreparationEvents.Store;

namespace Thornvale.Client.Contracts.Market;

/// <summary>By which links open a market.</summary>
public enum MarketPanelTab { PLAYER_MARKET, GUILD_MARKET, EVENT_MARKET, ARENA_MARKET, CUSTOM_MARKET }

/// <summary>All that sets a market apart from the others.</summary>
/// <param name="Id">By which the server knows it.</param>
/// <param name="Store">Its name in the game's statistics.</param>
/// <param name="Currencies">With which players pay there.</param>
public sealed record MarketKind(MarketPanelTab Tab, string Id, string Store, params Currency[] Currencies)
{
    /// <summary>In the order of the tabs.</summary>
    public static IReadOnlyList<MarketKind> All { get; } =
    [
        new(MarketPanelTab.PLAYER_MARKET, Markets.PLAYER_MARKET, Stores.GAME_SHOP, CurrencyType.COIN, CurrencyType.GOLD) { CanRefresh = true },
        new(MarketPanelTab.GUILD_MARKET, Markets.GUILD_MARKET, Stores.GUILD, CurrencyType.GUILD_COIN),
        new(MarketPanelTab.EVENT_MARKET, Markets.EVENT_MARKET, Stores.EVENT, CurrencyType.EVENT_COIN) { Switch = Features.EVENT_MARKET },
        new(MarketPanelTab.ARENA_MARKET, Markets.ARENA_MARKET, Stores.ARENA, CurrencyType.GOLD, CurrencyType.ARENA_COIN)
        {
            Switch = Features.ARENA_MARKET, CanRefresh = true,
        },
        new(MarketPanelTab.CUSTOM_MARKET, CustomMarket.CUSTOM_MARKET, "", CurrencyType.GOLD, CurrencyType.EVENT_COIN,
            CurrencyType.UNCOMMON_EQUIPMENT_CURRENCY, CurrencyType.RARE_EQUIPMENT_CURRENCY,
            CurrencyType.EPIC_EQUIPMENT_CURRENCY, CurrencyType.LEGENDARY_EQUIPMENT_CURRENCY)
        {
            Switch = Features.CUSTOMIZABLE_MARKET_SLOTS,
        },
    ];

    /// <summary>Where players pay with an item.</summary>
    public static MarketKind? For(string item) => All.FirstOrDefault(market => market.Currencies.Contains(item));

    /// <summary>Tells that it has new goods.</summary>
    public NotificationType News { get; } = Markets.NewsOf(Id);

    /// <summary>Other goods can be asked for before their time.</summary>
    public bool CanRefresh { get; private init; }

    /// <summary>The key of its name.</summary>
    public string Label => $"market.tab.{Tab.ToString().ToLowerInvariant()}";

    /// <summary>The world's switch that opens it. Without one it is always there.</summary>
    string? Switch { get; init; }

    /// <summary>When the merchants' market comes, whose slots have rules of their own, all others are there, too.</summary>
    public bool IsOpen(ActiveFeaturesService switches) =>
        Switch == null || switches.IsFeatureActive(Switch) || switches.IsFeatureActive(Features.CUSTOMIZABLE_MARKET_SLOTS);
}
