namespace Thornvale.Core.Net.Routes;

/// <summary>Something has happened in the war. What is new merges into the live state.</summary>
public class GetWarStateBroadcast : ResponseOnlyBroadcast<GetWarStateBroadcast.ResponseType>
{
    public override string Name => "guild_war/war/gs/GetWarState";

    protected override ResponseType ResponseObject() => new() { GuildWarState = Context.GuildWarState };

    public class ResponseType
    {
        public GuildWarState GuildWarState { get; set; } = new();
    }
}
