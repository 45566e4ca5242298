/*
 * Equips a relic on a hero, both given by integer id, without a response type.
 */
namespace Thornvale.Core.Net.Routes;

public class EquipRelicMessage : GamestateOnlyMessage<EquipRelicMessage.Request>
{
    public override string Name => "relics/equip";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
        public int RelicId { get; set; }
    }
}
