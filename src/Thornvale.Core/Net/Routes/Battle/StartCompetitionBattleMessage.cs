/*
 * Starts a competition battle from a battle config id in place of a hex tile. The response adds
 * nothing to StartBattleMessage.Response, so code that reads that type can take this one too.
 */
namespace Thornvale.Core.Net.Routes;

public class StartCompetitionBattleMessage : ResponseOnlyMessage<StartCompetitionBattleMessage.Request, StartCompetitionBattleMessage.Response>
{
    public override string Name => "competition/BattleStart";

    public class Request : BaseRequestMsg
    {
        public string BattleConfigId { get; set; } = "";
        public Difficulty Difficulty { get; set; }
        public List<string> BoostersIds { get; set; } = [];
        public List<int> Heroes { get; set; } = [];
        public int DragonId { get; set; }
        public int LeaderSlot { get; set; }
    }

    public class Response : StartBattleMessage.Response;
}
