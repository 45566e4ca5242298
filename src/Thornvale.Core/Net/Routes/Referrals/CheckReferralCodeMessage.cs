/*
 * Declares the referrals/CheckReferralCode message, which sends a code and receives an integer
 * status that stays -1 if the reply omits it.
 */
namespace Thornvale.Core.Net.Routes;

public class CheckReferralCodeMessage : GamestateWithResponseMessage<CheckReferralCodeMessage.Request, CheckReferralCodeMessage.Response>
{
    public override string Name => "referrals/CheckReferralCode";

    public class Request : BaseRequestMsg
    {
        public string ReferralCode { get; set; } = "";
    }

    public class Response
    {
        public int CodeStatus { get; set; } = -1;
    }
}
