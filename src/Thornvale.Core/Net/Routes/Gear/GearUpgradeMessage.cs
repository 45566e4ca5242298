/*
 * Upgrades one piece, with flags for a booster and a guaranteed upgrade, and returns the outcome
 * with figures for the next and maximum values.
 */
namespace Thornvale.Core.Net.Routes;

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
        /// A reply may report false, so check it before reading Gear as upgraded.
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
