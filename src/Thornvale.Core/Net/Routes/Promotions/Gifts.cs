/*
 * Declares the messages for gifts and promotion codes. The two broadcasts add nothing but a route
 * name, the promo claim names a request type and no response type, and the code redemption pairs a
 * request with a detailed response. The route string in Name selects the call, while the type
 * arguments of the base class fix the payloads.
 */
namespace Thornvale.Core.Net.Routes;

/// <summary>Somebody of the guild has bought something for everybody.</summary>
public class GuildOfferCollectedRewardMessage : GamestateOnlyBroadcast
{
    public override string Name => "guild_to_gamestate/CollectedGuildOfferRewards";
}

/// <summary>Another player has sent a gift.</summary>
public class SendGiftToPlayerMessage : GamestateOnlyBroadcast
{
    public override string Name => "send_gift/SendGiftToPlayer";
}

public class ClaimPromoCodeMessage : GamestateOnlyMessage<ClaimPromoCodeRequest>
{
    public override string Name => "promo/Claim";
}

public class ClaimPromoCodeRequest : BaseRequestMsg
{
    public string Category { get; set; } = "";
    /// <summary>
    /// Payload data sent with the claim; the route "promo/Claim" is the Name of the message class,
    /// not this one.
    /// </summary>
    public string Name { get; set; } = "";
}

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

        public bool Claimed { get; set; }
        /// <summary>
        /// Plain text rather than an enum, so compare it with the constants above instead of typing
        /// the literals again.
        /// </summary>
        public string ClaimStatus { get; set; } = "";
        public List<RewardItem> Rewards { get; set; } = [];
        public string Description { get; set; } = "";
        public string WindowTitle { get; set; } = "";
        public string RewardsTitle { get; set; } = "";
        public string ButtonLabel { get; set; } = "";
        public string RedirectLink { get; set; } = "";
        public Dictionary<string, string> Assets { get; set; } = [];
    }
}
