/*
 * Sends the collapsed state of a map's stars bar, addressed by the map id together with a
 * difficulty.
 */
namespace Thornvale.Core.Net.Routes;

public class ChangeStarsBarLockStateMessage : GamestateOnlyMessage<ChangeStarsBarLockStateRequest>
{
    public override string Name => "hexmap/SetStarsProgressBarLocked";
}

public class ChangeStarsBarLockStateRequest : BaseRequestMsg
{
    public string HexMapId { get; set; } = "";
    public bool Collapsed { get; set; }
    public Difficulty Difficulty { get; set; }
}
