/*
 * Defines the send_gift/CheckGiftOfferAvailability call: a receiver and a promotion series go in,
 * one flag comes back.
 */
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
        /// <summary>
        /// False until set, so a response left unfilled reads as not possible.
        /// </summary>
        public bool IsPossible { get; set; }
    }
}
