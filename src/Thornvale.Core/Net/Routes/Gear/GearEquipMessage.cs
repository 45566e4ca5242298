/*
 * Equips several pieces on one hero through a slot-to-gear-id map, returning a cost and a nullable
 * creature.
 */
namespace Thornvale.Core.Net.Routes;

public class GearEquipMessage : GamestateWithResponseMessage<GearEquipMessage.Request, GearEquipMessage.Response>
{
    public override string Name => "gear/Equip";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
        public Dictionary<GearSlotType, int> Gear { get; set; } = [];
        /// <summary>
        /// False unless set, so a prediction must be requested.
        /// </summary>
        public bool PredictOnly { get; set; }
    }

    public class Response
    {
        public int Cost { get; set; }
        public Creature? Creature { get; set; }
    }
}
