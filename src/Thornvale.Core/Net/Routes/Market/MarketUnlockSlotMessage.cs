/*
 * Unlocks a slot by index, in Markets.PLAYER_MARKET unless the caller names another market type.
 */
namespace Thornvale.Core.Net.Routes;

public class MarketUnlockSlotMessage : GamestateOnlyMessage<MarketUnlockSlotRequest>
{
    public override string Name => "market/UnlockSlot";
}

public class MarketUnlockSlotRequest : BaseRequestMsg
{
    public int index { get; set; }
    public string MarketType { get; set; } = Markets.PLAYER_MARKET;
}
