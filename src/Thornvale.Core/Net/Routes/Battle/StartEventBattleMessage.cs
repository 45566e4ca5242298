using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Messages;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Core.Net.Routes;

public class StartEventBattleMessage : ResponseOnlyMessage<StartEventBattleMessage.Request, StartEventBattleMessage.Response>
{
    public override string Name => "eventBattle/BattleStart";

    public class Request : BaseRequestMsg
    {
        public string BattleConfigId { get; set; } = "";
        public Difficulty Difficulty { get; set; }
        public List<string> BoostersIds { get; set; } = [];
        public List<int> Heroes { get; set; } = [];
        public int DragonId { get; set; }
        public int LeaderSlot { get; set; }
        public string EventId { get; set; } = "";
        public BattleType BattleType { get; set; }
        public int LastUsedTeamId { get; set; }
    }

    public class Response
    {
        public string BattleId { get; set; } = "";
        public List<List<Creature>> Creatures { get; set; } = [];
        public List<BattleSpecialRule> BattleSpecialRules { get; set; } = [];
        public BattlefieldTeamData? PlayerTeam { get; set; }
    }
}
