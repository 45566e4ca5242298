/*
 * Redeems a code and returns the outcome with everything needed to show it: rewards, texts, a
 * redirect link and named assets.
 */
namespace Thornvale.Core.Net.Routes;

public class CrmCodeRedeemedMessage : GamestateWithResponseMessage<CrmCodeRedeemedMessage.Request, CrmCodeRedeemedMessage.Response>
{
    public override string Name => "crm/CodeRedeemed";

    public class Request : BaseRequestMsg
    {
        public string Code { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        /// <summary>The values of the claim's status.</summary>
        public const string CLAIMED = "CLAIMED", CLAIMED_CALENDAR = "CLAIMED_CALENDAR", USED_CODE = "USED_CODE", EXPIRED_CODE = "EXPIRED_CODE",
            INVALID_CODE = "INVALID_CODE";

        /// <summary>
        /// Set separately from ClaimStatus; nothing here derives one from the other, so whoever
        /// fills the response must keep them in agreement.
        /// </summary>
        public bool Claimed { get; set; }
        public string ClaimStatus { get; set; } = "";
        public List<RewardItem> Rewards { get; set; } = [];
        public string Description { get; set; } = "";
        public string WindowTitle { get; set; } = "";
        public string RewardsTitle { get; set; } = "";
        public string ButtonLabel { get; set; } = "";
        public string RedirectLink { get; set; } = "";
        /// <summary>
        /// Maps string keys to string values and starts empty, so look up keys without assuming
        /// they exist.
        /// </summary>
        public Dictionary<string, string> Assets { get; set; } = [];
    }
}
