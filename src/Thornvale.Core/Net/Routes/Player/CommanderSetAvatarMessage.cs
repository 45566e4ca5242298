/*
 * Sends the chosen avatar's numeric id, with no response type declared.
 */
namespace Thornvale.Core.Net.Routes;

public class CommanderSetAvatarMessage : GamestateOnlyMessage<CommanderSetAvatarMessage.Request>
{
    public override string Name => "commander/SetAvatar";

    public class Request : BaseRequestMsg
    {
        public int AvatarId { get; set; }
    }
}
