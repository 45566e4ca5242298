namespace Thornvale.Core.Model.Promotions;

/// <summary>Rewards for watching a video.</summary>
public class CrmContentRewardedVideoOfferMessage : CrmWindowContent
{
    public string PackageId { get; set; } = "";
    public InAppPurchasePackage Package { get; set; } = new();

    /// <summary>The screens that show the offer.</summary>
    public List<string> Places { get; set; } = [];
    public int CooldownDuration { get; set; }
}
