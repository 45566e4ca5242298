/*
 * Describes the creature/FullCollection route, which takes no fields and replies with creatures
 * sorted into five lists: heroes, playable heroes, semi-bosses, bosses and titans.
 */
namespace Thornvale.Core.Net.Routes;

public class CreatureCollectionMessage : GamestateWithResponseMessage<CreatureCollectionMessage.Request, CreatureCollectionMessage.Response>
{
    public override string Name => "creature/FullCollection";

    public class Request : BaseRequestMsg;

    public class Response
    {
        public List<Creature> Heroes { get; set; } = [];
        /// <summary>
        /// A separate list from Heroes, though both hold the same Creature type.
        /// </summary>
        public List<Creature> PlayableHeroes { get; set; } = [];
        public List<Creature> SemiBosses { get; set; } = [];
        public List<Creature> Bosses { get; set; } = [];
        public List<Creature> Titans { get; set; } = [];
    }
}
