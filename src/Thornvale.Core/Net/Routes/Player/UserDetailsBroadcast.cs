/*
 * Delivers user details as a broadcast, so it declares no request type.
 */
namespace Thornvale.Core.Net.Routes;

public class UserDetailsBroadcast : ResponseOnlyBroadcast<UserDetailsAPIResponse>
{
    public override string Name => "userDetailsBroadcast/Broadcast";
}
