namespace Thornvale.Client.Contracts.Market;

public sealed record MarketSceneParameters
{
    public MarketPanelTab TabId { get; set; }
}

public enum ForgePageIndex { RELICS, SKILLBOOKS, ASCENSION_FOODS }

public sealed record ForgeSceneParameters
{
    public ForgePageIndex TabId { get; set; }
}
