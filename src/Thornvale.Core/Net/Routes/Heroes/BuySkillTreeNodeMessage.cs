/*
 * Describes the skillTree/BuySkillNode route: the request locates a node by hero, tree and index,
 * and the reply says whether a blood star was added.
 */
namespace Thornvale.Core.Net.Routes;

public class BuySkillTreeNodeMessage : GamestateWithResponseMessage<BuySkillTreeNodeMessage.Request, BuySkillTreeNodeMessage.Response>
{
    public override string Name => "skillTree/BuySkillNode";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
        public string SkillTreeId { get; set; } = "";
        public int SkillNodeIndex { get; set; }
        /// <summary>
        /// Sent besides SkillTreeId, so the request carries two tree ids.
        /// </summary>
        public string CreatureMainSkillTreeId { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        public bool BloodStarAdded { get; set; }
    }
}
