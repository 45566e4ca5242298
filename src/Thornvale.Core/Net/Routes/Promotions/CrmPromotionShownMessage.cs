/*
 * Reports a shown promotion by id and gets a promotion list back in CrmResponse.
 */
namespace Thornvale.Core.Net.Routes;

public class CrmPromotionShownMessage : GamestateWithResponseMessage<CrmPromotionShownRequest, CrmResponse>
{
    public override string Name => "crm/PromotionShown";
}

public class CrmPromotionShownRequest : BaseRequestMsg
{
    public int PromotionId { get; set; }
}
