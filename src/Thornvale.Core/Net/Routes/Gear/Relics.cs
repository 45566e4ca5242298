/*
 * Declares the relic calls: equip, take off, upgrade and sell. Selling takes a list of ids and
 * returns rewards; the others declare no response type.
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

public class SellRelicMessage : GamestateWithResponseMessage<SellRelicMessage.Request, SellRelicMessage.Response>
{
    public override string Name => "relics/sell";

    public class Request : BaseRequestMsg
    {
        public List<int> RelicIds { get; set; } = [];
    }

    public class Response : BaseResponseMsg
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}

public class TakeOffRelicMessage : GamestateOnlyMessage<TakeOffRelicMessage.Request>
{
    public override string Name => "relics/takeOff";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// Only the hero is named, so the request cannot say which relic to take off.
        /// </summary>
        public int HeroId { get; set; }
    }
}

public class UpgradeRelicMessage : GamestateOnlyMessage<UpgradeRelicMessage.Request>
{
    public override string Name => "relics/upgrade";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// No hero is needed here, as the upgrade addresses the relic itself.
        /// </summary>
        public int RelicId { get; set; }
    }
}
