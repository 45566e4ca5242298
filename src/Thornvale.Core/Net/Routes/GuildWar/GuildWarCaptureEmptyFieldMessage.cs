/*
 * Defines the guild_war/CaptureEmptyField call: a field id goes in and a number of points comes
 * back.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarCaptureEmptyFieldMessage : ResponseOnlyMessage<GuildWarCaptureEmptyFieldMessage.Request, GuildWarCaptureEmptyFieldMessage.Response>
{
    public override string Name => "guild_war/CaptureEmptyField";

    public class Request : BaseRequestMsg
    {
        public string FieldId { get; set; } = "";
    }

    public class Response
    {
        public int Points { get; set; }
    }
}
