/*
 * Sends a promotion's progress and returns that promotion, which may be null.
 */
using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Core.Net.Routes;

public class CrmUpdatePromotionProgressMessage : ResponseOnlyMessage<CrmUpdatePromotionProgressMessage.Request, CrmUpdatePromotionProgressMessage.Response>
{
    public override string Name => "crm/UpdatePromotionProgress";

    public class Request : BaseRequestMsg
    {
        public int PromotionId { get; set; }
        /// <summary>
        /// A JToken accepts any JSON shape, so the structure is not checked by this type.
        /// </summary>
        public JToken? Progress { get; set; }
    }

    public class Response : BaseResponseMsg
    {
        public CrmPromotion? Promotion { get; set; }
    }
}
