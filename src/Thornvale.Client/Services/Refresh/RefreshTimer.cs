namespace Thornvale.Client.Services.Refresh;

/// <summary>
/// Asks the server for news when something that a screen shows is over. One request serves all; who gets no other news by it asks again after 3, 5, 9, 17...
/// seconds. Who wants to hear of every change listens to the gamestate signal instead.
/// </summary>
public sealed class RefreshTimer(GetGamestateMessage getGamestateMessage, IServerClock serverClock, ILog log) : IInitialize, IDisposable
{
    /// <summary>Seconds between two requests, and after the end before anybody asks.</summary>
    const long RequestTimeout = 2, GracePeriod = 1;

    readonly HashSet<RefreshTimerListener> _listeners = [];
    long _requestSendTime;

    public void Initialize() => serverClock.Tick += OnServerTick;
    public void Dispose() => serverClock.Tick -= OnServerTick;

    /// <param name="updateOnAdd">Calls <see cref="RefreshTimerListener.OnTick"/> at once, so that nothing stands empty for a second.</param>
    /// <returns>Removes the listener.</returns>
    public IDisposable AddListener(RefreshTimerListener listener, bool updateOnAdd = false)
    {
        _listeners.Add(listener);
        if (updateOnAdd) listener.OnTick?.Invoke(serverClock.CurrentServerTime);
        return new GenericDisposable(() => RemoveListener(listener));
    }

    public void RemoveListener(RefreshTimerListener listener) => _listeners.Remove(listener);

    void OnServerTick(long now)
    {
        var time = now - GracePeriod;
        var due = new List<RefreshTimerListener>();
        var refresh = false;
        foreach (var listener in _listeners.ToArray())
            Guard(listener, () =>
            {
                listener.OnTick?.Invoke(now);
                if (!listener.Condition(time))
                {
                    (listener.RefreshRequestSequence, listener.BlockUntilTimestamp) = (0, 0);
                    return;
                }
                due.Add(listener);
                if (time < listener.BlockUntilTimestamp) return;
                listener.RefreshRequestSequence = Math.Min(listener.RefreshRequestSequence + 1, 30);
                listener.BlockUntilTimestamp = now + (1 << listener.RefreshRequestSequence);
                refresh = true;
            });
        if (!refresh || time - _requestSendTime < RequestTimeout) return;
        _requestSendTime = now;
        getGamestateMessage.Send(result => Tell(due, result.Success));
    }

    void Tell(List<RefreshTimerListener> due, bool success)
    {
        foreach (var listener in due.Where(_listeners.Contains))
        {
            Guard(listener, () => listener.OnRefresh?.Invoke(success));
            if (success && listener.RemoveOnRefresh) RemoveListener(listener);
        }
    }

    void Guard(RefreshTimerListener listener, Action action)
    {
        try { action(); }
        catch (Exception e) { log.Error($"{listener.Name} could not follow the time", e); }
    }
}
