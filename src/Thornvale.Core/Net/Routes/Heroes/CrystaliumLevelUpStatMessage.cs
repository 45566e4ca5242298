/*
 * Describes the crystalium/LevelUpStat route, whose request picks the statistic to raise by its
 * color and kind together.
 */
namespace Thornvale.Core.Net.Routes;

public class CrystaliumLevelUpStatMessage : GamestateOnlyMessage<CrystaliumLevelUpStatMessage.Request>
{
    public override string Name => "crystalium/LevelUpStat";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("color")] public TileColor Color { get; set; }
        [JsonProperty("statistic")] public Statistics Statistic { get; set; }
    }
}
