/*
 * Describes the guild_war/SetFieldAim route, whose request picks a field and an aim type and turns
 * that aim on or off.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarPlaceAimMessage : GamestateWithGuildMessage<GuildWarPlaceAimMessage.Request>
{
    public override string Name => "guild_war/SetFieldAim";

    public class Request : BaseRequestMsg
    {
        public string FieldId { get; set; } = "";
        public FieldAimType AimType { get; set; }
        public bool AimEnable { get; set; }
    }
}
