using Thornvale.Core.Shared;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Core.Net.Messages;

/// <summary>The server tells something that nobody asked for.</summary>
public abstract class ResponseOnlyBroadcast<TResponse> : BaseMessage where TResponse : class, new()
{
    public event Action<TResponse>? OnResponse;

    protected virtual TResponse ResponseObject() => new();

    public override void Handle(string payload)
    {
        var push = new ResponseReply<TResponse>(ResponseObject) { Status = true };
        Read(payload, push);
        Context.Stats.ReceiveBroadcast(payload.Length);
        try { OnResponse?.Invoke(push.Response ?? new()); }
        catch (Exception e)
        {
            CrashlyticsLogger.CrashlyticsLog($"Exception while handling {Name}");
            CrashlyticsLogger.CrashlyticsLogException(e);
        }
    }
}

/// <summary>The server changes the live gamestate by itself.</summary>
public abstract class GamestateOnlyBroadcast : BaseMessage, IGamestateMessage
{
    public override void Handle(string payload)
    {
        Read(payload, new GamestateReply(Context));
        Context.Stats.ReceiveBroadcast(payload.Length);
        Context.SignalBus.Fire(new OnGamestateChangedSignal(Name));
    }
}
