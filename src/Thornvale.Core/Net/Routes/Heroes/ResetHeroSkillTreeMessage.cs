/*
 * Describes the skillTree/ResetSkillTree route, whose request names the hero and no single tree.
 */
namespace Thornvale.Core.Net.Routes;

public class ResetHeroSkillTreeMessage : GamestateOnlyMessage<ResetHeroSkillTreeMessage.Request>
{
    public override string Name => "skillTree/ResetSkillTree";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
    }
}
