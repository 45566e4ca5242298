/*
 * Declares the calls that equip, remove, sell, reroll and upgrade gear. A sub-stat reroll takes
 * two steps: the first call returns a ProcessId, and the select call sends a ProcessId back with
 * the choice to save or not. An upgrade can be preceded by the info query, which uses the
 * response-only base, while the calls that alter gear use a gamestate base.
 */
namespace Thornvale.Core.Net.Routes;

public class GearEquipMessage : GamestateWithResponseMessage<GearEquipMessage.Request, GearEquipMessage.Response>
{
    public override string Name => "gear/Equip";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
        /// <summary>
        /// Maps slot to gear id, so one request can fill several slots but holds at most one piece
        /// per slot.
        /// </summary>
        public Dictionary<GearSlotType, int> Gear { get; set; } = [];
        /// <summary>
        /// False unless set, so a caller who wants only a prediction must set it before sending.
        /// </summary>
        public bool PredictOnly { get; set; }
    }

    public class Response
    {
        public int Cost { get; set; }
        public Creature? Creature { get; set; }
    }
}

public class GearRemoveMessage : GamestateOnlyMessage<GearRemoveMessage.Request>
{
    public override string Name => "gear/Remove";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
        public int GearId { get; set; }
        public GearSlotType GearSlotType { get; set; }
        /// <summary>
        /// False unless set, so destroying the removed piece has to be asked for.
        /// </summary>
        public bool Destroy { get; set; }
    }
}

public class GearRerollSubStatsMessage : GamestateWithResponseMessage<GearRerollSubStatsMessage.Request, GearRerollSubStatsMessage.Response>
{
    public override string Name => "gear/RerollSubStats";

    public class Request : BaseRequestMsg
    {
        public int GearId { get; set; }
    }

    public class Response
    {
        /// <summary>
        /// Keep this for the select call, which identifies the reroll by process and not by gear
        /// id.
        /// </summary>
        public int ProcessId { get; set; }
        public int PreparedGearId { get; set; }
    }
}

public class GearSelectRerolledStatsMessage : GamestateWithResponseMessage<GearSelectRerolledStatsMessage.Request, GearSelectRerolledStatsMessage.Response>
{
    public override string Name => "gear/SelectRerolledSubStats";

    public class Request : BaseRequestMsg
    {
        public int ProcessId { get; set; }
        /// <summary>
        /// Left at false, the request does not ask to keep the rerolled sub-stats.
        /// </summary>
        public bool SaveRerolledSubStats { get; set; }
    }

    public class Response
    {
        public int GearId { get; set; }
    }
}

public class GearSellMessage : GamestateOnlyMessage<GearSellMessage.Request>
{
    public override string Name => "gear/Sell";

    public class Request : BaseRequestMsg
    {
        public List<int> Ids { get; set; } = [];
    }
}

public class GearTakeOffAllMessage : GamestateWithResponseMessage<GearTakeOffAllMessage.Request, GearTakeOffAllMessage.Response>
{
    public override string Name => "gear/TakeOffAll";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// No slots are listed; the hero id alone sets the scope, unlike gear/Remove, which names
        /// one piece and its slot.
        /// </summary>
        public int HeroId { get; set; }
    }

    public class Response
    {
        public int Cost { get; set; }
    }
}

public class GearUpgradeMessage : GamestateWithResponseMessage<GearUpgradeMessage.Request, GearUpgradeMessage.Response>
{
    public override string Name => "gear/Upgrade";

    public class Request : BaseRequestMsg
    {
        public int Id { get; set; }
        public bool IsBoosterActive { get; set; }
        public bool IsGuaranteeUpgradeAvailable { get; set; }
    }

    public class Response
    {
        public Gear? Gear { get; set; }
        /// <summary>
        /// Reported apart from UpgradeStatus and Gear, so read this flag before treating a reply as
        /// a raised level.
        /// </summary>
        public bool Success { get; set; }
        public GearUpgradeStatus UpgradeStatus { get; set; }
        public int MaxLevel { get; set; }
        public int MainValueNext { get; set; }
        public int MainValueMax { get; set; }
        public int SuccessRate { get; set; }
        public int Cost { get; set; }
    }
}

public class GetGearUpgradeInfoMessage : ResponseOnlyMessage<GetGearUpgradeInfoMessage.Request, GearUpgradeInfo>
{
    public override string Name => "gear/UpgradeInfo";

    public class Request : BaseRequestMsg
    {
        public int Id { get; set; }
    }
}
