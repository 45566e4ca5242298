/*
 * Fetches the promotion list with the bare base request; CrmResponse also serves the
 * promotion-shown call.
 */
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Core.Net.Routes;

public class CrmGetPromotionsMessage : GamestateWithResponseMessage<BaseRequestMsg, CrmResponse>
{
    public override string Name => "crm/GetPromotions";
}

public class CrmResponse
{
    public List<CrmPromotion> Promotions { get; set; } = [];
}
