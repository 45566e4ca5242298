using Thornvale.Core.Shared.Signals;

namespace Thornvale.Core.Net.Messages;

/// <summary>The reply has a body of its own for the sender.</summary>
public abstract class ResponseOnlyMessage<TRequest, TResponse> : BaseRequest<TRequest, ResponseMessageResult<TResponse>>
    where TRequest : BaseRequestMsg where TResponse : class, new()
{
    /// <summary>What the body is read into: a new record, or a live object.</summary>
    protected virtual TResponse ResponseObject() => new();

    private protected override MessageResponseBase CreateReply() => new ResponseReply<TResponse>(ResponseObject);

    private protected override ResponseMessageResult<TResponse> CreateResult(MessageResponseBase reply) =>
        new() { Response = ((ResponseReply<TResponse>)reply).Response! };
}

/// <summary>The reply changes the live gamestate and says no more.</summary>
public abstract class GamestateOnlyMessage<TRequest> : BaseRequest<TRequest, MessageResult>, IGamestateMessage where TRequest : BaseRequestMsg
{
    private protected override MessageResponseBase CreateReply() => new GamestateReply(Context);

    private protected override void Announce() => Context.SignalBus.Fire(new OnGamestateChangedSignal(Name));
}

public abstract class GamestateWithResponseMessage<TRequest, TResponse> : ResponseOnlyMessage<TRequest, TResponse>, IGamestateMessage
    where TRequest : BaseRequestMsg where TResponse : class, new()
{
    private protected override MessageResponseBase CreateReply() => new GamestateWithResponseReply<TResponse>(Context, ResponseObject);

    private protected override void Announce() => Context.SignalBus.Fire(new OnGamestateChangedSignal(Name));
}

/// <summary>The reply changes the live gamestate and the player's guild.</summary>
public abstract class GamestateWithGuildMessage<TRequest> : GamestateOnlyMessage<TRequest> where TRequest : BaseRequestMsg
{
    private protected override MessageResponseBase CreateReply() => new GuildReply(Context);
}

public abstract class GuildWithResponseMessage<TRequest, TResponse> : GamestateWithResponseMessage<TRequest, TResponse>
    where TRequest : BaseRequestMsg where TResponse : class, new()
{
    private protected override MessageResponseBase CreateReply() => new GuildWithResponseReply<TResponse>(Context, ResponseObject);

    private protected override void Announce()
    {
        base.Announce();
        Context.SignalBus.Fire(new OnFullGuildChangedSignal());
    }
}
