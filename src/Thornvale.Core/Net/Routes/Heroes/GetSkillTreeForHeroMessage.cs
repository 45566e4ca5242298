/*
 * Describes the skillTree/GetSkillTreeForHero route, which looks trees up by the main skill tree
 * id, not by a hero id, and replies with a list of configurations.
 */
namespace Thornvale.Core.Net.Routes;

public class GetSkillTreeForHeroMessage : GamestateWithResponseMessage<GetSkillTreeForHeroMessage.Request, GetSkillTreeForHeroMessage.Response>
{
    public override string Name => "skillTree/GetSkillTreeForHero";

    public class Request : BaseRequestMsg
    {
        public string CreatureMainSkillTreeId { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        public List<HeroSkillTreeConfig> HeroSkillTreeConfigs { get; set; } = [];
    }
}
