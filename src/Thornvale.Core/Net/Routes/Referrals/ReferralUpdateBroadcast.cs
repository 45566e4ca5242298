/*
 * Declares the referrals/GetReferralUpdateInfo broadcast, which adds no payload members.
 */
namespace Thornvale.Core.Net.Routes;

public class ReferralUpdateBroadcast : GamestateOnlyBroadcast
{
    public override string Name => "referrals/GetReferralUpdateInfo";
}
