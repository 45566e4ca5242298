/*
 * Describes the creature/DebugEditHero route, which takes a whole creature and replies with one;
 * both are null until set.
 */
namespace Thornvale.Core.Net.Routes;

public class CreatureDebugEditHero : GamestateWithResponseMessage<CreatureDebugEditHero.Request, CreatureDebugEditHero.Response>
{
    public override string Name => "creature/DebugEditHero";

    public class Request : BaseRequestMsg
    {
        public Creature? CreatureToEdit { get; set; }
    }

    public class Response
    {
        public Creature? Creature { get; set; }
    }
}
