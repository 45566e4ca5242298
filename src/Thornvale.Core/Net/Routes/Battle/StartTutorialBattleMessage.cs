/*
 * Starts the tutorial battle. The request adds no fields, so the response supplies the player's
 * heroes as well as the enemies and config.
 */
namespace Thornvale.Core.Net.Routes;

public class StartTutorialBattleMessage : ResponseOnlyMessage<StartTutorialBattleMessage.Request, StartTutorialBattleMessage.Response>
{
    public override string Name => "battle/StartTutorial";

    public class Request : BaseRequestMsg;

    public class Response
    {
        public BattleConfig? BattleConfig { get; set; }
        public List<List<Creature>> Creatures { get; set; } = [];
        public List<Creature> Heroes { get; set; } = [];
    }
}
