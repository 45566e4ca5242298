/*
 * Collects the hex map calls: collapsing the stars bar, claiming star prizes, reading a map's
 * state and visiting a hex. Their requests all address a map by HexMapId together with Difficulty.
 * The stars bar call declares no response type, while the others return map state that may be
 * null.
 */
namespace Thornvale.Core.Net.Routes;

public class ChangeStarsBarLockStateMessage : GamestateOnlyMessage<ChangeStarsBarLockStateRequest>
{
    public override string Name => "hexmap/SetStarsProgressBarLocked";
}

public class ChangeStarsBarLockStateRequest : BaseRequestMsg
{
    public string HexMapId { get; set; } = "";
    public bool Collapsed { get; set; }
    public Difficulty Difficulty { get; set; }
}

public class ClaimStarRewardMessage : GamestateWithResponseMessage<ClaimStarRewardRequest, ClaimStarRewardResponse>
{
    public override string Name => "hexmap/ClaimPrize";
}

public class ClaimStarRewardRequest : BaseRequestMsg
{
    public string HexMapId { get; set; } = "";
    public Difficulty Difficulty { get; set; }
    /// <summary>
    /// Part of the claim's address: the same map and difficulty can be claimed with different star
    /// counts.
    /// </summary>
    public int Stars { get; set; }
}

public class ClaimStarRewardResponse : BaseResponseMsg
{
    public HexMapState? MapState { get; set; }
    public List<RewardItem> Prizes { get; set; } = [];
}

public class HexMapGetStateMessage : GamestateWithResponseMessage<HexMapGetStateMessage.Request, HexMapGetStateMessage.Response>
{
    public override string Name => "hexmap/GetState";

    public class Request : BaseRequestMsg
    {
        public string HexMapId { get; set; } = "";
        public Difficulty Difficulty { get; set; }
    }

    public class Response
    {
        public HexMapState? HexMapState { get; set; }
    }
}

public class HexMapVisitMessage : GamestateWithResponseMessage<HexMapVisitMessage.Request, HexMapVisitMessage.Response>
{
    public override string Name => "hexmap/Visit";

    public class Request : BaseRequestMsg
    {
        public string HexMapId { get; set; } = "";
        public string HexName { get; set; } = "";
        public Difficulty Difficulty { get; set; }
    }

    /// <summary>
    /// Inherits the nullable HexMapState, so a visit and a state query can be read by the same
    /// code.
    /// </summary>
    public class Response : HexMapGetStateMessage.Response;
}
