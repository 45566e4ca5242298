/*
 * Describes the skill upgrade call: the request names a hero with item and duplicate lists, and
 * the response reports an active and a passive skill separately, each with the levels gained.
 */
namespace Thornvale.Core.Net.Routes;

public class SkillUpgradeMessage : GamestateWithResponseMessage<SkillUpgradeMessage.Request, SkillUpgradeMessage.Response>
{
    public override string Name => "skills/Upgrade";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
        public List<string> Items { get; set; } = [];
        public List<int> Duplicates { get; set; } = [];
    }

    public class Response
    {
        public string SkillId { get; set; } = "";
        public int SkillLeveledBy { get; set; }
        public string PassiveSkillId { get; set; } = "";
        public int PassiveSkillLeveledBy { get; set; }
    }
}
