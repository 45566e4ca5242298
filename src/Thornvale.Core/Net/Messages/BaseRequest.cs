using Thornvale.Core.Shared.Signals;

namespace Thornvale.Core.Net.Messages;

/// <summary>A route on which the client asks and the server replies.</summary>
public abstract class BaseRequest<TRequest, TResult> : BaseMessage, IRequestMessage where TRequest : BaseRequestMsg where TResult : MessageResult, new()
{
    readonly Dictionary<int, Action<TResult>> _callbacks = [];

    public Type RequestType => typeof(TRequest);

    public void Send(TRequest request, Action<TResult> callback)
    {
        var id = request.RequestId = Context.RequestId.Get();
        _callbacks.Add(id, callback);
        var payload = ModelJson.Write(request);
        Context.Stats.SendMessage(id, payload.Length);
        Connection.SendMessage(this, id, payload, request.CanBeResent);
    }

    /// <summary>A cancelled token ends the wait, not the request: its reply is still merged.</summary>
    public Task<TResult> SendAsync(TRequest request, CancellationToken token = default)
    {
        var source = new TaskCompletionSource<TResult>();
        Send(request, result => source.TrySetResult(result));
        return source.Task.WaitAsync(token);
    }

    /// <summary>For what the player spends or chooses, and where the answer leads him on: until it comes he can't click anything else.</summary>
    public Task<TResult> DecideAsync(TRequest request, CancellationToken token = default)
    {
        var answer = SendAsync(request, token);
        Context.SignalBus.Fire(new OnDecisionSentSignal(answer));
        return answer;
    }

    public sealed override void Handle(string payload)
    {
        var reply = CreateReply();
        var readable = Read(payload, reply);
        Connection.Acknowledge(reply.RequestId);
        Context.Stats.ReceiveMessage(reply.RequestId, Name, payload.Length);
        if (readable && reply.Status) Keep(payload);
        var result = !readable ? new TResult { Code = MessageResult.Unreadable, ErrorMessage = "Json deserialize response error" }
            : reply.Status ? CreateResult(reply)
            : new TResult
            {
                Code = reply.ErrorCode == 0 ? MessageResult.Failed : reply.ErrorCode, ErrorName = reply.ErrorName, ErrorMessage = reply.ErrorMessage,
            };
        try
        {
            if (_callbacks.Remove(reply.RequestId, out var callback)) callback(result);
        }
        finally { Announce(); }
    }

    public sealed override void Cancel(int requestId)
    {
        if (_callbacks.Remove(requestId, out var callback)) callback(CancelledResult());
    }

    public sealed override void CancelAll()
    {
        var callbacks = _callbacks.Values.ToArray();
        _callbacks.Clear();
        foreach (var callback in callbacks) callback(CancelledResult());
    }

    static TResult CancelledResult() => new() { Code = MessageResult.Cancelled, ErrorMessage = "Cancelled" };

    /// <summary>The empty reply, which holds the live objects that the text is to be merged into.</summary>
    private protected abstract MessageResponseBase CreateReply();

    private protected virtual TResult CreateResult(MessageResponseBase reply) => new();

    /// <summary>The text of a reply that brought what was asked for.</summary>
    private protected virtual void Keep(string payload)
    {
    }

    /// <summary>Tells that live objects have changed, once the sender knows his result.</summary>
    private protected virtual void Announce()
    {
    }
}
