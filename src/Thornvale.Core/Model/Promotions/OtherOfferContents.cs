/*
 * Holds offers that do not derive from the special offer, along with the battle pass and gacha
 * contents. CrmPromotionConverter creates the one that the promotion's type names, and the
 * serializer fills it. CrmPromotionList then looks into multi, path and free offers for the
 * packages they sell. A path also depends on OfferProgress, which tells the step that comes next.
 */
using Newtonsoft.Json;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;

namespace Thornvale.Core.Model.Promotions;

/// <summary>Several special offers to choose from.</summary>
public class CrmContentSpecialMultiOfferMessage : CrmWindowContent
{
    public List<CrmContentSpecialOfferMessage> Variants { get; set; } = [];
    public string HeaderType { get; set; } = "";
}

/// <summary>A package for a currency of the game.</summary>
public class CrmContentSpecialFreeOfferMessage : CrmWindowContent
{
    /// <summary>
    /// GetCrmPromotion compares this id, not that of Package.
    /// </summary>
    public string PackageId { get; set; } = "";
    public MarketPackage Package { get; set; } = new();
    public int PurchaseLimit { get; set; }
    public int Purchased { get; set; }
    public List<string> FeaturedItems { get; set; } = [];
}

public class FirstPurchaseOfferContent : CrmWindowContent
{
    public long FinishTimestamp { get; set; }
    public Dictionary<string, string> Colors { get; set; } = [];
    public List<RewardItem> Items { get; set; } = [];
    /// <summary>
    /// Already true before filling when the promotion's type is "FirstPurchaseOfferClaimed".
    /// </summary>
    public bool IsClaimed { get; set; }
    public List<string> FeaturedItems { get; set; } = [];
    public bool IsTopUpOffer { get; set; }
    public CrmSpecialOfferIcon? OfferIcon { get; set; }
}

/// <summary>Rewards for watching a video.</summary>
public class CrmContentRewardedVideoOfferMessage : CrmWindowContent
{
    public string PackageId { get; set; } = "";
    public InAppPurchasePackage Package { get; set; } = new();

    /// <summary>The screens that show the offer.</summary>
    public List<string> Places { get; set; } = [];
    public int CooldownDuration { get; set; }
}

/// <summary>A row of free and paid steps, taken one after the other.</summary>
public class PathOfferContent : CrmWindowContent
{
    public string HeaderSize { get; set; } = "";
    public long FinishTimestamp { get; set; }
    /// <summary>
    /// The order matters, as OfferProgress.GetNextStep counts steps from 0. Without progress it
    /// gives 0, the first element; with a last claimed index of 2 it gives 3, which in a path of
    /// three steps means that none is left.
    /// </summary>
    public List<PathElement> Path { get; set; } = [];
    /// <summary>
    /// May be null; otherwise GetPackages lists it after the paid steps.
    /// </summary>
    public MarketPackage? FakePackage { get; set; }
    public CrmSpecialOfferIcon? OfferIcon { get; set; }

    public class PathElement
    {
        const string Paid = "Package";

        public string Type { get; set; } = "";
        public Dictionary<string, string> Assets { get; set; } = [];

        /// <summary>The reward of a free step.</summary>
        public RewardItem? FreeItem { get; set; }
        /// <summary>
        /// Can be filled whatever the Type is. PaidPackage returns it just for the exact type
        /// "Package", so the list's lookups go through that.
        /// </summary>
        public InAppPurchasePackage? Package { get; set; }

        /// <summary>What a paid step sells.</summary>
        [JsonIgnore]
        public InAppPurchasePackage? PaidPackage => Type == Paid ? Package : null;
    }
}

public class BattlePassOfferContent : CrmContent
{
    public BattlePassType BattlePassType { get; set; }
}

[JsonConverter(typeof(StringOptionalEnumConverter<BattlePassType>))]
public enum BattlePassType
{
    CURRENT,
    PREVIOUS,
}

public class SpecialGachaContent : CrmContent
{
    public SpecialGachaConfig Config { get; set; } = new();
}
