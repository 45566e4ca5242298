/*
 * Looks up one creature of a battle by its config id, along with the level, ascension and
 * difficulty asked for.
 */
namespace Thornvale.Core.Net.Routes;

public class BattleCreatureDetailsMessage : ResponseOnlyMessage<BattleCreatureDetailsMessage.Request, BattleCreatureDetailsMessage.Response>
{
    public override string Name => "battle/CreatureDetails";

    public class Request : BaseRequestMsg
    {
        public string CreatureConfigId { get; set; } = "";
        public string BattleId { get; set; } = "";
        public int Level { get; set; }
        public int Ascension { get; set; }
        public Difficulty Difficulty { get; set; }
    }

    public class Response
    {
        /// <summary>
        /// Null when the reply holds no creature, so check before use.
        /// </summary>
        public Creature? Creature { get; set; }
    }
}
