namespace Thornvale.Core.Net.Routes;

public class GetGuildMessage : GuildWithResponseMessage<BaseRequestMsg, GetGuildMessage.ResponseType>
{
    public override string Name => "application/GetGuild";

    /// <summary>The body is merged into the live guild too.</summary>
    protected override ResponseType ResponseObject() => new() { GuildState = Context.GuildDetails };

    public class ResponseType : MessageResponseBase
    {
        public GuildDetails? GuildState { get; set; }
    }
}
