/*
 * Holds messages that GetInboxPromotions passes by, since none derives from an inbox class.
 */
namespace Thornvale.Core.Model.Promotions;

public class RateUsMessage : CrmContent
{
    public string HeroAsset { get; set; } = "";
}

/// <summary>
/// Has no data of its own; the class alone tells the message apart.
/// </summary>
public class ReferralsInviteMessage : CrmContent;

public class SimpleInfoMessage : CrmContent
{
    public Type MessageType { get; set; }
    public Dictionary<string, string> Texts { get; set; } = [];

    /// <summary>
    /// Nested, because RedirectInfoMessage has a Type with other values; inside the class the name
    /// hides System.Type.
    /// </summary>
    public enum Type
    {
        REFERRALS,
        PRIME,
    }
}

/// <summary>Sends the player to a link.</summary>
public class RedirectInfoMessage : CrmWindowContent
{
    public Type MessageType { get; set; }
    public string RedirectLink { get; set; } = "";

    public enum Type
    {
        PRIME,
    }
}

public class MarketOfferMessage : CrmWindowContent
{
    public string RedirectLink { get; set; } = "";
}

public class RedeemCodeMessage : CrmContent
{
    public List<RewardItem> Rewards { get; set; } = [];
    public string Description { get; set; } = "";
}
