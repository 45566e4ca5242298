/*
 * Describes the skill tree routes: fetching a hero's trees, buying a node, upgrading the main
 * stat, resetting, and sacrificing heroes. Fetching goes by the main skill tree id alone, while
 * the routes that change something name the hero by number. Resetting and sacrificing declare no
 * reply of their own.
 */
namespace Thornvale.Core.Net.Routes;

public class BuySkillTreeNodeMessage : GamestateWithResponseMessage<BuySkillTreeNodeMessage.Request, BuySkillTreeNodeMessage.Response>
{
    public override string Name => "skillTree/BuySkillNode";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
        public string SkillTreeId { get; set; } = "";
        /// <summary>
        /// Needed along with SkillTreeId, since an index alone does not say which tree it counts
        /// in.
        /// </summary>
        public int SkillNodeIndex { get; set; }
        public string CreatureMainSkillTreeId { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        public bool BloodStarAdded { get; set; }
    }
}

public class GetSkillTreeForHeroMessage : GamestateWithResponseMessage<GetSkillTreeForHeroMessage.Request, GetSkillTreeForHeroMessage.Response>
{
    public override string Name => "skillTree/GetSkillTreeForHero";

    public class Request : BaseRequestMsg
    {
        public string CreatureMainSkillTreeId { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// A list, because one main skill tree id can stand for several tree configurations.
        /// </summary>
        public List<HeroSkillTreeConfig> HeroSkillTreeConfigs { get; set; } = [];
    }
}

public class ResetHeroSkillTreeMessage : GamestateOnlyMessage<ResetHeroSkillTreeMessage.Request>
{
    public override string Name => "skillTree/ResetSkillTree";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
    }
}

public class SacrificeHeroesMessage : GamestateOnlyMessage<SacrificeHeroesMessage.Request>
{
    public override string Name => "skillTree/SacrificeHeroes";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
        /// <summary>
        /// Creatures go by int id and Items by string id, so the two lists stay separate.
        /// </summary>
        public List<int> Creatures { get; set; } = [];
        public List<string> Items { get; set; } = [];
    }
}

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
    /// Takes BloodStarAdded from the node purchase reply, so a change there changes this reply too.
    /// </summary>
    public class Response : BuySkillTreeNodeMessage.Response;
}
