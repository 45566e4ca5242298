/*
 * Declares the pvp/ChangeBackgroundImage message, which sends the background as a string and names
 * no response type.
 */
namespace Thornvale.Core.Net.Routes;

public class ChangeBackgroundImageMessage : GamestateOnlyMessage<ChangeBackgroundImageMessage.Request>
{
    public override string Name => "pvp/ChangeBackgroundImage";

    public class Request : BaseRequestMsg
    {
        public string Background { get; set; } = "";
    }
}
