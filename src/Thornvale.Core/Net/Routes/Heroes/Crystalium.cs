/*
 * Describes the two crystalium routes: one raises a single statistic of a color, the other respecs
 * a color. Neither declares a reply of its own.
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

public class CrystaliumRespecColorMessage : GamestateOnlyMessage<CrystaliumRespecColorMessage.Request>
{
    public override string Name => "crystalium/RespecColor";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// The color is the whole scope of a respec; no statistic is named, unlike in the level-up
        /// request.
        /// </summary>
        [JsonProperty("color")] public TileColor Color { get; set; }
    }
}
