/*
 * Declares the referrals/RemoveReferral message, which sends a referral id and receives the
 * removed slot, both -1 until set.
 */
namespace Thornvale.Core.Net.Routes;

public class RemoveReferralMessage : GamestateWithResponseMessage<RemoveReferralMessage.Request, RemoveReferralMessage.Response>
{
    public override string Name => "referrals/RemoveReferral";

    public class Request : BaseRequestMsg
    {
        public int ReferralId { get; set; } = -1;
    }

    public class Response
    {
        public int RemovedSlot { get; set; } = -1;
    }
}
