namespace Thornvale.Core.Net.Messages;

/// <summary>A reply or push with a body of the route's own.</summary>
class ResponseReply<TResponse>(Func<TResponse> create) : MessageResponseBase where TResponse : class
{
    TResponse? _response;

    /// <summary>Made when the text names it: by then the envelope before it has told whether the request succeeded.</summary>
    public TResponse? Response
    {
        get => _response ??= Status ? create() : null;
        set => _response = value ?? _response;
    }
}

class GamestateReply(MessageContext context) : MessageResponseBase
{
    public Gamestate Gamestate { get; } = context.Gamestate;
}

class GamestateWithResponseReply<TResponse>(MessageContext context, Func<TResponse> create) : ResponseReply<TResponse>(create) where TResponse : class
{
    public Gamestate Gamestate { get; } = context.Gamestate;
}

sealed class GuildReply(MessageContext context) : GamestateReply(context)
{
    public GuildDetails GuildState { get; } = context.GuildDetails;
}

sealed class GuildWithResponseReply<TResponse>(MessageContext context, Func<TResponse> create)
    : GamestateWithResponseReply<TResponse>(context, create) where TResponse : class
{
    public GuildDetails GuildState { get; } = context.GuildDetails;
}
