/*
 * Declares the messages for joining the arena and finding opponents. Sign-up exists under both
 * arenaPvp/SignUp and pvp/Signup, with requests that add no fields.
 */
namespace Thornvale.Core.Net.Routes;

public class ArenaPvpSignUpMessage : GamestateOnlyMessage<ArenaPvpSignUpMessage.Request>
{
    public override string Name => "arenaPvp/SignUp";

    public class Request : BaseRequestMsg;
}

public class RefreshOpponentsMessage : GamestateOnlyMessage<RefreshOpponentsMessage.Request>
{
    public override string Name => "arenaPvp/RefreshOpponents";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// False unless set, so a free refresh has to be asked for explicitly.
        /// </summary>
        [JsonProperty("free_refresh")] public bool FreeRefresh { get; set; }
    }
}

public class DebugPvpSignupMessage : GamestateOnlyMessage<DebugPvpSignupMessage.Request>
{
    public override string Name => "pvp/Signup";

    public class Request : BaseRequestMsg;
}

public class GetAvailableOpponentsMessage : GamestateWithResponseMessage<BaseRequestMsg, GetAvailableOpponentsMessage.Response>
{
    public override string Name => "pvp/GetAvailableOpponents";

    public class Response
    {
        /// <summary>
        /// Entries are looked up by integer key rather than by position. The dictionary starts
        /// empty, so a reply without the field still enumerates.
        /// </summary>
        [JsonProperty("opponents")] public Dictionary<int, SimpleOpponentInfo> Opponents { get; set; } = [];
    }
}

public class PvpInfoMessage : GamestateOnlyMessage<BaseRequestMsg>
{
    public override string Name => "pvp/SetPvpInfo";
}
