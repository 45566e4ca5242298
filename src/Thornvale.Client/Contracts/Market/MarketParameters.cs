namespace Thornvale.Client.Contracts.Market;

public enum MarketPanelTab { PLAYER_MARKET, GUILD_MARKET, EVENT_MARKET, ARENA_MARKET, CUSTOM_MARKET }

public sealed record MarketSceneParameters
{
    public MarketPanelTab TabId { get; set; }
}

public enum ForgePageIndex { RELICS, SKILLBOOKS, ASCENSION_FOODS }

public sealed record ForgeSceneParameters
{
    public ForgePageIndex TabId { get; set; }
}
