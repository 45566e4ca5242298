/*
 * Declares the messages about special offers: checking whether a gift can be sent, fetching
 * promotions, reporting one as shown, updating its progress and claiming a free reward of a path
 * offer. Promotions are addressed by an integer PromotionId in the later requests. Fetching and
 * reporting as shown share one response type, while the progress update returns a single
 * promotion.
 */
using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Core.Net.Routes;

/// <summary>Whether a special gift can be sent to this player now.</summary>
public class CheckGiftOfferAvailabilityMessage : ResponseOnlyMessage<CheckGiftOfferAvailabilityMessage.Request, CheckGiftOfferAvailabilityMessage.Response>
{
    public override string Name => "send_gift/CheckGiftOfferAvailability";

    public class Request : BaseRequestMsg
    {
        public int ReceiverId { get; set; }
        public string PromotionSeriesId { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        public bool IsPossible { get; set; }
    }
}

public class CrmGetPromotionsMessage : GamestateWithResponseMessage<BaseRequestMsg, CrmResponse>
{
    public override string Name => "crm/GetPromotions";
}

/// <summary>
/// Serves both crm/GetPromotions and crm/PromotionShown, so a changed property alters the replies
/// of both routes. It does not derive from BaseResponseMsg.
/// </summary>
public class CrmResponse
{
    public List<CrmPromotion> Promotions { get; set; } = [];
}

public class CrmPromotionShownMessage : GamestateWithResponseMessage<CrmPromotionShownRequest, CrmResponse>
{
    public override string Name => "crm/PromotionShown";
}

public class CrmPromotionShownRequest : BaseRequestMsg
{
    public int PromotionId { get; set; }
}

public class CrmUpdatePromotionProgressMessage : ResponseOnlyMessage<CrmUpdatePromotionProgressMessage.Request, CrmUpdatePromotionProgressMessage.Response>
{
    public override string Name => "crm/UpdatePromotionProgress";

    public class Request : BaseRequestMsg
    {
        public int PromotionId { get; set; }
        /// <summary>
        /// A JToken holds JSON of whatever shape the promotion uses, so no fixed class is needed
        /// here; null is allowed.
        /// </summary>
        public JToken? Progress { get; set; }
    }

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// Nullable, so check it before replacing a promotion that is already held.
        /// </summary>
        public CrmPromotion? Promotion { get; set; }
    }
}

public class PathOfferClaimFreeRewardMessage : GamestateWithResponseMessage<PathOfferClaimFreeRewardMessage.Request, PathOfferClaimFreeRewardMessage.Response>
{
    public override string Name => "crm/PathOfferClaimFreeReward";

    public class Request : BaseRequestMsg
    {
        public int PromotionId { get; set; }
        /// <summary>
        /// Selects the reward within the promotion, so PromotionId alone does not identify the
        /// claim. An unset value goes out as 0.
        /// </summary>
        public int Index { get; set; }
    }

    public class Response : BaseResponseMsg
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}
