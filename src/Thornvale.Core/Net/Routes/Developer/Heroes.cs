/*
 * Declares two creature calls: one fetches the full collection, split into heroes, playable
 * heroes, semi-bosses, bosses and titans, and the other sends an edited creature and gets a
 * creature back.
 */
namespace Thornvale.Core.Net.Routes;

public class CreatureCollectionMessage : GamestateWithResponseMessage<CreatureCollectionMessage.Request, CreatureCollectionMessage.Response>
{
    public override string Name => "creature/FullCollection";

    /// <summary>
    /// Adds no fields, but gives the message its own request type.
    /// </summary>
    public class Request : BaseRequestMsg;

    public class Response
    {
        public List<Creature> Heroes { get; set; } = [];
        public List<Creature> PlayableHeroes { get; set; } = [];
        public List<Creature> SemiBosses { get; set; } = [];
        public List<Creature> Bosses { get; set; } = [];
        public List<Creature> Titans { get; set; } = [];
    }
}

public class CreatureDebugEditHero : GamestateWithResponseMessage<CreatureDebugEditHero.Request, CreatureDebugEditHero.Response>
{
    public override string Name => "creature/DebugEditHero";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// Null until the caller assigns the creature to edit.
        /// </summary>
        public Creature? CreatureToEdit { get; set; }
    }

    public class Response
    {
        public Creature? Creature { get; set; }
    }
}
