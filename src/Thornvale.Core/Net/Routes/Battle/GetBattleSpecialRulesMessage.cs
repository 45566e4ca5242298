/*
 * Fetches the special rules of a battle at a given difficulty, apart from starting it; the list is
 * empty when the reply brings none.
 */
namespace Thornvale.Core.Net.Routes;

public class GetBattleSpecialRulesMessage : ResponseOnlyMessage<GetBattleSpecialRulesMessage.Request, GetBattleSpecialRulesMessage.Response>
{
    public override string Name => "battle/GetBattleSpecialRules";

    public class Request : BaseRequestMsg
    {
        public string BattleId { get; set; } = "";
        public Difficulty Difficulty { get; set; }
    }

    public class Response
    {
        public List<BattleSpecialRule> BattleSpecialRules { get; set; } = [];
    }
}
