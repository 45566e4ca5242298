/*
 * Describes the creature/Ascension route: the request names a hero with the creatures and item
 * count to spend, and the reply gives the coin cost and the hero.
 */
namespace Thornvale.Core.Net.Routes;

public class CreatureAscensionMessage : GamestateWithResponseMessage<CreatureAscensionMessage.Request, CreatureAscensionMessage.Response>
{
    public override string Name => "creature/Ascension";

    public class Request : BaseRequestMsg
    {
        public int Id { get; set; }
        /// <summary>
        /// False by default, so a prediction has to be asked for.
        /// </summary>
        public bool PredictOnly { get; set; }
        public List<int> Creatures { get; set; } = [];
        public int AscensionItems { get; set; }
    }

    public class Response
    {
        public int CoinCost { get; set; }
        public Creature? Creature { get; set; }
    }
}
