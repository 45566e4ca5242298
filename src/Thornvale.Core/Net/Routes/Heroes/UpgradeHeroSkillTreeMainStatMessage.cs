/*
 * Binds the main-stat upgrade route to a request that names a hero and two skill tree ids.
 */
namespace Thornvale.Core.Net.Routes;

public class UpgradeHeroSkillTreeMainStatMessage
    : GamestateWithResponseMessage<UpgradeHeroSkillTreeMainStatMessage.Request, UpgradeHeroSkillTreeMainStatMessage.Response>
{
    public override string Name => "skillTree/UpgradeMainStat";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
        public string SkillTreeId { get; set; } = "";
        public string CreatureMainSkillTreeId { get; set; } = "";
    }

    /// <summary>
    /// Adds no members, so any change to the node purchase response also changes this one.
    /// </summary>
    public class Response : BuySkillTreeNodeMessage.Response;
}
