/*
 * Subscribes to chosen detail sections per user, sending known broadcast counters along; the reply
 * maps users to details in the same type that the broadcast uses.
 */
namespace Thornvale.Core.Net.Routes;

public class UserDetailsSubscribe : ResponseOnlyMessage<UserDetailsSubscribe.Request, UserDetailsAPIResponse>
{
    public override string Name => "userDetailsBroadcast/Subscribe";

    public class Request : BaseRequestMsg
    {
        public Dictionary<int, List<UserDetails.Sections>> SubscribeForUsersDetails { get; set; } = [];
        public Dictionary<int, int> UsersBroadcastCounter { get; set; } = [];
    }
}

public class UserDetailsAPIResponse
{
    public Dictionary<int, UserDetails> UserDetailsMap { get; set; } = [];
}
