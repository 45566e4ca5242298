/*
 * Declares the referrals/GetReferralCode message, whose request adds no fields and whose response
 * holds the code.
 */
namespace Thornvale.Core.Net.Routes;

public class GetReferralCodeMessage : ResponseOnlyMessage<GetReferralCodeMessage.Request, GetReferralCodeMessage.Response>
{
    public override string Name => "referrals/GetReferralCode";

    public class Request : BaseRequestMsg;

    public class Response
    {
        public string ReferralCode { get; set; } = "";
    }
}
