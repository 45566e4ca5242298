/*
 * Describes the creature/Predict route, which takes a creature's config id rather than an owned
 * hero's number and replies with a creature.
 */
namespace Thornvale.Core.Net.Routes;

public class PredictCreatureStatsMessage : ResponseOnlyMessage<PredictCreatureStatsMessage.Request, PredictCreatureStatsMessage.Response>
{
    public override string Name => "creature/Predict";

    public class Request : BaseRequestMsg
    {
        public string CreatureConfigId { get; set; } = "";
    }

    public class Response
    {
        public Creature? Creature { get; set; }
    }
}
