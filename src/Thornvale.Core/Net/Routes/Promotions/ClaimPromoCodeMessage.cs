/*
 * Sends a promo code claim as a category and a name, both empty unless set.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimPromoCodeMessage : GamestateOnlyMessage<ClaimPromoCodeRequest>
{
    public override string Name => "promo/Claim";
}

public class ClaimPromoCodeRequest : BaseRequestMsg
{
    public string Category { get; set; } = "";
    public string Name { get; set; } = "";
}
