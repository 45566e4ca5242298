/*
 * Claims a star prize for one map, difficulty and star count; the reply carries a list of prizes
 * and a map state that may be null.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimStarRewardMessage : GamestateWithResponseMessage<ClaimStarRewardRequest, ClaimStarRewardResponse>
{
    public override string Name => "hexmap/ClaimPrize";
}

public class ClaimStarRewardRequest : BaseRequestMsg
{
    public string HexMapId { get; set; } = "";
    public Difficulty Difficulty { get; set; }
    public int Stars { get; set; }
}

public class ClaimStarRewardResponse : BaseResponseMsg
{
    public HexMapState? MapState { get; set; }
    public List<RewardItem> Prizes { get; set; } = [];
}
