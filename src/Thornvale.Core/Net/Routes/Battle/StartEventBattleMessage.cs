/*
 * Starts an event battle by adding the event, battle type and team to the competition request; the
 * response is that of StartBattleMessage under its own type.
 */
namespace Thornvale.Core.Net.Routes;

public class StartEventBattleMessage : ResponseOnlyMessage<StartEventBattleMessage.Request, StartEventBattleMessage.Response>
{
    public override string Name => "eventBattle/BattleStart";

    public class Request : StartCompetitionBattleMessage.Request
    {
        public string EventId { get; set; } = "";
        public BattleType BattleType { get; set; }
        public int LastUsedTeamId { get; set; }
    }

    public class Response : StartBattleMessage.Response;
}
