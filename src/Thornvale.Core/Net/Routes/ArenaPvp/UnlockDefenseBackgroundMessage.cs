/*
 * Unlocks a background for the defense team, named under the same JSON key as in
 * SetDefenseTeamBackgroundMessage.
 */
namespace Thornvale.Core.Net.Routes;

public class UnlockDefenseBackgroundMessage : GamestateOnlyMessage<UnlockDefenseBackgroundMessage.Request>
{
    public override string Name => "arenaPvp/UnlockDefenseBackground";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("background")] public string Background { get; set; } = "";
    }
}
