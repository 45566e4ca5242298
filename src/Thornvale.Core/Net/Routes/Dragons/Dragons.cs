/*
 * Declares the dragon level-up call and the calls that run tavern missions: start, speed up,
 * reroll, abort and finish. Missions are addressed by string ids, while heroes and dragons use
 * integers. Abort, reroll and speed-up declare no response type; the others return a result that
 * the caller can read.
 */
namespace Thornvale.Core.Net.Routes;

public class AbortDragonsTavernMissionMessage : GamestateOnlyMessage<AbortDragonsTavernMissionMessage.Request>
{
    public override string Name => "dragonsTavern/AbortMission";

    public class Request : BaseRequestMsg
    {
        public string Id { get; set; } = "";
    }
}

public class DragonLevelUpMessage : GamestateWithResponseMessage<DragonLevelUpMessage.Request, DragonLevelUpMessage.Response>
{
    public override string Name => "dragon/LevelUp";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("dragon_id")] public int DragonId { get; set; }
        /// <summary>
        /// A target level, not an increment: for a dragon at level 3, sending 5 asks for level 5.
        /// </summary>
        [JsonProperty("desired_level")] public int DesiredLevel { get; set; }
    }

    public class Response
    {
        [JsonProperty("old_dragon")] public Dragon? OldDragon { get; set; }
        [JsonProperty("dragon")] public Dragon? Dragon { get; set; }
    }
}

public class FinishDragonsTavernMissionsMessage
    : GamestateWithResponseMessage<FinishDragonsTavernMissionsMessage.Request, FinishDragonsTavernMissionsMessage.Response>
{
    public override string Name => "dragonsTavern/FinishMissions";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// Finishing takes a list, so several missions can go in one request, while the other
        /// mission calls take one id each.
        /// </summary>
        public List<string> Ids { get; set; } = [];
    }

    public class Response : BaseResponseMsg
    {
        public bool NewLevelReached { get; set; }
        public List<RewardItem> Prizes { get; set; } = [];
    }
}

public class RerollTavernMissionMessage : GamestateOnlyMessage<RerollTavernMissionMessage.Request>
{
    public override string Name => "dragonsTavern/RerollMission";

    public class Request : BaseRequestMsg
    {
        public string Id { get; set; } = "";
    }
}

public class SpeedUpDragonsTavernMissionMessage : GamestateOnlyMessage<SpeedUpDragonsTavernMissionMessage.Request>
{
    public override string Name => "dragonsTavern/SpeedUpMission";

    public class Request : BaseRequestMsg
    {
        public string Id { get; set; } = "";
        /// <summary>
        /// A long, unlike the integer times in the playtime requests.
        /// </summary>
        public long FinishRequestTimestamp { get; set; }
    }
}

public class StartDragonsTavernMissionMessage
    : GamestateWithResponseMessage<StartDragonsTavernMissionMessage.Request, StartDragonsTavernMissionMessage.Response>
{
    public override string Name => "dragonsTavern/StartMission";

    public class Request : BaseRequestMsg
    {
        public string Id { get; set; } = "";
        public List<int> HeroesIds { get; set; } = [];
    }

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// Start has its own outcome flag, so a response that arrives can still report false.
        /// </summary>
        public bool StartSucceed { get; set; }
    }
}
