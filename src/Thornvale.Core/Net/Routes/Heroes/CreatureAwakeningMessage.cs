/*
 * Describes the creature/Awakening route, which takes a hero id and a prediction flag and replies
 * with the cost as a list of items.
 */
namespace Thornvale.Core.Net.Routes;

public class CreatureAwakeningMessage : GamestateWithResponseMessage<CreatureAwakeningMessage.Request, CreatureAwakeningMessage.Response>
{
    public override string Name => "creature/Awakening";

    public class Request : BaseRequestMsg
    {
        public int Id { get; set; }
        public bool PredictOnly { get; set; }
    }

    public class Response
    {
        public List<GameItem> Cost { get; set; } = [];
    }
}
