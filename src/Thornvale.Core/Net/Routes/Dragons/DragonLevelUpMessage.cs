/*
 * Asks to raise a dragon to a desired level and returns two nullable dragons, one under
 * "old_dragon" and one under "dragon".
 */
namespace Thornvale.Core.Net.Routes;

public class DragonLevelUpMessage : GamestateWithResponseMessage<DragonLevelUpMessage.Request, DragonLevelUpMessage.Response>
{
    public override string Name => "dragon/LevelUp";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("dragon_id")] public int DragonId { get; set; }
        /// <summary>
        /// A target level, not a number of levels to add.
        /// </summary>
        [JsonProperty("desired_level")] public int DesiredLevel { get; set; }
    }

    public class Response
    {
        [JsonProperty("old_dragon")] public Dragon? OldDragon { get; set; }
        [JsonProperty("dragon")] public Dragon? Dragon { get; set; }
    }
}
