/*
 * Declares the start and finish routes of event battles. Both requests add an EventId to a request
 * type shared with other battles, and the start response is inherited whole from
 * StartBattleMessage.
 */
namespace Thornvale.Core.Net.Routes;

public class FinishEventBattleMessage : GamestateWithResponseMessage<FinishEventBattleMessage.Request, FinishEventBattleMessage.Response>
{
    public override string Name => "eventBattle/BattleFinish";

    /// <summary>
    /// The result, survivors, turns and damage received come from FinishedAdventureRequest.
    /// </summary>
    public class Request : FinishedAdventureRequest
    {
        public string EventId { get; set; } = "";
    }

    public class Response
    {
        public string BattleId { get; set; } = "";
        public List<RewardItem> Prizes { get; set; } = [];
        public int Stars { get; set; }
        public List<HeroLevelChange> HeroChanges { get; set; } = [];
        public int SavedTime { get; set; }
    }
}

public class StartEventBattleMessage : ResponseOnlyMessage<StartEventBattleMessage.Request, StartEventBattleMessage.Response>
{
    public override string Name => "eventBattle/BattleStart";

    /// <summary>
    /// Inherits the heroes, dragon and boosters of a competition start, so a field added there is
    /// sent for events too.
    /// </summary>
    public class Request : StartCompetitionBattleMessage.Request
    {
        public string EventId { get; set; } = "";
        public BattleType BattleType { get; set; }
        public int LastUsedTeamId { get; set; }
    }

    public class Response : StartBattleMessage.Response;
}
