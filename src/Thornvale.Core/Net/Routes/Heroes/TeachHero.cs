/*
 * Describes the creature upgrade call, whose request names one creature by Id plus the creatures
 * and item amounts given for it, and whose response carries a coin cost and a creature.
 */
namespace Thornvale.Core.Net.Routes;

public class CreatureUpgradeMessage : GamestateWithResponseMessage<CreatureUpgradeMessage.Request, CreatureUpgradeMessage.Response>
{
    public override string Name => "creature/Upgrade";

    public class Request : BaseRequestMsg
    {
        public int Id { get; set; }
        public bool PredictOnly { get; set; }
        public List<int> Creatures { get; set; } = [];
        public List<Experience> Items { get; set; } = [];
    }

    public class Response
    {
        public int CoinCost { get; set; }
        /// <summary>
        /// Stays null unless set, so readers must check it.
        /// </summary>
        public Creature? Creature { get; set; }
    }

    public class Experience
    {
        public string Name { get; set; } = "";
        public int Amount { get; set; }
    }
}
