namespace Thornvale.Core.Net.Routes;

public class GetGuildStateBroadcast : ResponseOnlyBroadcast<GetGuildStateBroadcast.ResponseType>
{
    public override string Name => "guild/GetGuildState";

    /// <summary>The body is merged into the live guild too.</summary>
    protected override ResponseType ResponseObject() => new() { GuildState = Context.GuildDetails };

    public class ResponseType : GetGuildMessage.ResponseType;
}
