/*
 * Queries upgrade details for one piece through the response-only base, without a gamestate.
 */
namespace Thornvale.Core.Net.Routes;

public class GetGearUpgradeInfoMessage : ResponseOnlyMessage<GetGearUpgradeInfoMessage.Request, GearUpgradeInfo>
{
    public override string Name => "gear/UpgradeInfo";

    public class Request : BaseRequestMsg
    {
        public int Id { get; set; }
    }
}
