/*
 * Groups three claim routes of the hero index, for a family, a hero and a relic. Each request
 * carries one string id, and none of the messages declares a reply.
 */
namespace Thornvale.Core.Net.Routes;

/// <summary>The rewards for what the player has added to the hero index.</summary>
public static class LexiconMessages
{
    public class ClaimFamilyRewardMessage : GamestateOnlyMessage<LexiconMessages.ClaimFamilyRewardMessage.Request>
    {
        public override string Name => "lexicon/FamilyReward";

        public class Request : BaseRequestMsg
        {
            public string FamilyId { get; set; } = "";
        }
    }

    public class ClaimHeroRewardMessage : GamestateOnlyMessage<LexiconMessages.ClaimHeroRewardMessage.Request>
    {
        public override string Name => "lexicon/HeroReward";

        public class Request : BaseRequestMsg
        {
            /// <summary>
            /// A config-style string id, unlike the int HeroId of the skill tree requests, so an
            /// owned hero's number does not fit here.
            /// </summary>
            public string HeroId { get; set; } = "";
        }
    }

    public class ClaimRelicRewardMessage : GamestateOnlyMessage<LexiconMessages.ClaimRelicRewardMessage.Request>
    {
        public override string Name => "lexicon/RelicReward";

        public class Request : BaseRequestMsg
        {
            public string RelicId { get; set; } = "";
        }
    }
}
