/*
 * Describes the crystalium/RespecColor route, whose request names a color and no single statistic.
 */
namespace Thornvale.Core.Net.Routes;

public class CrystaliumRespecColorMessage : GamestateOnlyMessage<CrystaliumRespecColorMessage.Request>
{
    public override string Name => "crystalium/RespecColor";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("color")] public TileColor Color { get; set; }
    }
}
