/*
 * Declares the routes used around a running battle: looking up a creature or the special rules,
 * reporting a booster, reviving, and closing the current battle. Most requests name the battle by
 * BattleId, the id that the response of a start route carries. FinishCurrentBattleMessage needs no
 * id and learns it from the reply instead.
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

public class BoosterUsedMessage : GamestateOnlyMessage<BoosterUsedMessage.Request>
{
    public override string Name => "battle/BoosterUsed";

    public class Request : BaseRequestMsg
    {
        public string BattleId { get; set; } = "";
        public string Booster { get; set; } = "";
    }
}

/// <summary>
/// Takes a plain BaseRequestMsg, so it can be sent when the caller no longer knows which battle is
/// open; the response then names it.
/// </summary>
public class FinishCurrentBattleMessage : GamestateWithResponseMessage<BaseRequestMsg, FinishCurrentBattleMessage.Response>
{
    public override string Name => "battle/FinishCurrent";

    public class Response
    {
        public string BattleId { get; set; } = "";
        public BattleType BattleType { get; set; }

        /// <summary>The energy for it waits in the inbox.</summary>
        public bool IsPaidBack { get; set; }
    }
}

public class GetBattleSpecialRulesMessage : ResponseOnlyMessage<GetBattleSpecialRulesMessage.Request, GetBattleSpecialRulesMessage.Response>
{
    public override string Name => "battle/GetBattleSpecialRules";

    public class Request : BaseRequestMsg
    {
        public string BattleId { get; set; } = "";
        /// <summary>
        /// Sent beside the battle id, so the rules are asked for at one difficulty.
        /// </summary>
        public Difficulty Difficulty { get; set; }
    }

    public class Response
    {
        public List<BattleSpecialRule> BattleSpecialRules { get; set; } = [];
    }
}

public class ReviveMessage : GamestateOnlyMessage<ReviveMessage.Request>
{
    public override string Name => "battle/Revive";

    public class Request : BaseRequestMsg
    {
        public string BattleId { get; set; } = "";
    }
}
