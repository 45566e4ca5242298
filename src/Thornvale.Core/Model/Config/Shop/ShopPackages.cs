namespace Thornvale.Core.Model.Config;

/// <summary>What all packages of the shop have in common.</summary>
public class ShopPackageBase
{
    public string Id { get; set; } = "";
    public ShopItemCategory Category { get; set; }
    public string Section { get; set; } = "";

    /// <summary>Packages of one group are alternatives.</summary>
    public string Group { get; set; } = "";
    public int Order { get; set; }
    public int SectionOrder { get; set; }
    public List<string> Tags { get; set; } = [];
    public List<RewardItem> Items { get; set; } = [];
    /// <summary>Nothing when it can be bought again and again.</summary>
    public ShopPackageLimits? Limits { get; set; }
}

/// <summary>How often a package may be bought in a period, and until when.</summary>
public class ShopPackageLimits
{
    public int Available { get; set; }
    public int ResetDays { get; set; }
    public long EndTimestamp { get; set; }
}

/// <summary>A package for real money, with its ids in the stores.</summary>
public class InAppPurchasePackage : ShopPackageBase
{
    public string IdGoogle { get; set; } = "";
    public string IdApple { get; set; } = "";
}

public class InAppPurchasePackageConfig : List<InAppPurchasePackage>;

/// <summary>A package for a currency of the game.</summary>
public class MarketPackage : ShopPackageBase
{
    public int Cost { get; set; }
    public string CurrencyItem { get; set; } = "";
}

public class MarketPackageConfig : List<MarketPackage>;

/// <summary>Lists of package ids that features choose their offers from.</summary>
public class PredefinedPackageIdsConfig : Dictionary<string, List<string>>;
