using Thornvale.Core.Net;
using static Thornvale.Core.Shared.Signals.OnConnectionStateChangedSignal;

namespace Thornvale.Client.App;

/// <summary>What happens to the connection after the start: it breaks, the player goes away and comes back, the server changes its world.</summary>
public sealed partial class ApplicationLifeCycle
{
    /// <summary>Whoever was away for longer is signed in anew.</summary>
    static readonly TimeSpan THIRTY_MINUTES_IN_MILLISECONDS = TimeSpan.FromMinutes(30);
    /// <summary>In seconds of the server's clock.</summary>
    const long InactivityTime = 120000;

    public enum ReconnectType { NONE, QUICK, FULL }

    bool _reconnectInProgress, _autoReconnectBlocked, _forceFullReconnectDueToInactivity, _inMaintenance;
    ReconnectType _reconnectScheduled;
    long _pauseTime;
    DateTimeOffset? _backgroundStart;

    /// <summary>The server has been renewed meanwhile and doesn't let this version back in.</summary>
    public event Action<ResultType>? OnVersionRefused;

    /// <summary>Decides in each frame whether the game has to connect again.</summary>
    public void Tick(float dt)
    {
        if (_reconnectInProgress || _autoReconnectBlocked || _initializeInProgress || _inMaintenance) return;
        if (PlaysElsewhere)
        {
            GiveWay();
            return;
        }
        var inactive = reachability.Reachable && _pauseTime > 0 && serverClock.CurrentServerTime - _pauseTime > InactivityTime;
        var broken = connectionLifeCycle.IsConnectionBroken();
        var scheduled = !broken && reachability.Reachable && _reconnectScheduled != ReconnectType.NONE;
        if (!inactive && !broken && !scheduled) return;

        diagnostic.Log($"APPLICATION_LIFE_CYCLE reconnect needed. Network reconnect {inactive}, broken connection {broken}, " +
            $"reconnectScheduled {_reconnectScheduled}.Network status: {reachability.Reachable}, connection status: {connectionLifeCycle.CurrentStatus}");
        _abortReconnect.Cancel();
        var full = _reconnectScheduled == ReconnectType.FULL || _forceFullReconnectDueToInactivity ||
            connectionLifeCycle.CurrentStatus == ConnectionStatuses.CONNECTION_STATUS_DISCONNECTED_BAD_CREDENTIALS;
        _reconnectScheduled = ReconnectType.NONE;
        (full ? FullReconnect() : QuickReconnect()).Forget();
    }

    bool PlaysElsewhere => connectionLifeCycle.CurrentStatus == ConnectionStatuses.CONNECTION_STATUS_DISCONNECTED_OTHER_INSTANCE;

    /// <summary>Coming back by itself would throw the other game out, which would do the same.</summary>
    ResultType GiveWay()
    {
        _autoReconnectBlocked = true;
        var result = _errors[SubSystem.CONNECTION] = connectionLifeCycle.CheckConnection(); // whoever still reads the terms learns it from the loading screen
        Announce(StateType.DISCONNECTED);
        return result;
    }

    /// <summary>The same session goes on, with the requests that still wait for their replies. Whoever could not be signed in anew before is so now.</summary>
    public Task QuickReconnect() => Reconnect(ReconnectType.QUICK, token => ProceedActions(token,
        IsSystemInitialized(SubSystem.ACCOUNT) ? [ActionRequired.HEALTH_CHECK, ActionRequired.KIV_CONNECTION] : ReconnectActions));

    /// <summary>The player is signed in anew. Requests of the old session end without a reply, since they would act twice.</summary>
    public Task FullReconnect() => Reconnect(ReconnectType.FULL, async token =>
    {
        ClearSystemData(SubSystem.ACCOUNT);
        var services = IsSystemInitialized(SubSystem.SERVICES);
        if (!services) ClearSystemData(SubSystem.SERVICES); // what was given up gets another chance
        await connectionLifeCycle.ForceDisconnect(token);
        return await ProceedActions(token, services ? ReconnectActions : AllActionsWithServices);
    });

    async Task Reconnect(ReconnectType type, Func<CancellationToken, Task<ResultType>> connect)
    {
        if (_reconnectInProgress)
        {
            if (type == ReconnectType.FULL)
            {
                // The next frame begins it, also where the game had given up.
                (_reconnectScheduled, _autoReconnectBlocked, _inMaintenance) = (ReconnectType.FULL, false, false);
                _abortReconnect.Cancel(); // nobody needs the old session any more
            }
            diagnostic.Log("APPLICATION_LIFE_CYCLE: Reconnecting already in progress");
            return;
        }
        diagnostic.Log($"APPLICATION_LIFE_CYCLE {type} reconnect");
        _reconnectInProgress = true;
        try
        {
            Announce(StateType.RECONNECTING);
            ClearSystemData(SubSystem.CONNECTION);
            ClearSystemData(SubSystem.GAME_API);
            RequestAssetBundle().Forget();
            var result = await connect(_abortReconnect.GetCancellationToken());
            if (result.ErrorCategory == ErrorCategory.INVALID_VERSION) OnVersionRefused?.Invoke(result);
            if (!result.Success) return;
            (_autoReconnectBlocked, _forceFullReconnectDueToInactivity, _inMaintenance, _pauseTime) = (false, false, false, 0);
            Announce(StateType.READY);
        }
        finally
        {
            _reconnectInProgress = false;
            var events = analytics.ConnectionEvents;
            analytics.Send(type == ReconnectType.FULL ? events.FullReconnectEnd() : events.QuickReconnectEnd());
        }
    }

    /// <summary>Stops a running reconnect before its next step, and those that would start by themselves.</summary>
    public void AbortReconnect()
    {
        _autoReconnectBlocked = true;
        _abortReconnect.Cancel();
    }

    public void Pause()
    {
        _backgroundStart = time.GetUtcNow();
        connectionLifeCycle.SuspendMessagePool();
        notifications.ScheduleNotifications();
        _pauseTime = serverClock.CurrentServerTime;
    }

    public void Resume()
    {
        notifications.CancelAllNotifications(); // he sees by himself what is ready
        if (_backgroundStart is { } start) _forceFullReconnectDueToInactivity = time.GetUtcNow() - start > THIRTY_MINUTES_IN_MILLISECONDS;
        _backgroundStart = null;
        accountLifeCycle.CancelFacebookLock();
        connectionLifeCycle.ResumeMessagePool(); // also for a start or reconnect that waits for its replies
    }

    public void Quit() => connectionLifeCycle.ForceDisconnect(CancellationToken.None).Forget();

    public void Clear() => connectionLifeCycle.Clear();

    /// <summary>For developers who want to see the game reconnect.</summary>
    public void DebugReconnectWithDisconnect() => connectionLifeCycle.ForceDisconnect(_abortReconnect.GetCancellationToken()).Forget();

    /// <summary>Whoever is connected goes on with what he does. Otherwise the connection asks for configuration and texts again, since they are not ready any more.</summary>
    async Task ReloadLogic()
    {
        globalConfigService.Initialize();
        translationsService.Initialize();
        if (CheckConnectionStatus() && (await connectionLifeCycle.LoadWorld()).Success) return;
        if (!_autoReconnectBlocked && !_reconnectInProgress && !_initializeInProgress) await QuickReconnect();
        else if (_reconnectScheduled == ReconnectType.NONE) _reconnectScheduled = ReconnectType.QUICK;
    }

    void NetworkReachabilityChanged(bool reachable)
    {
        diagnostic.Log($"APPLICATION_LIFE_CYCLE network status changed to: {reachable}");
        _autoReconnectBlocked = false;
    }

    /// <summary>Its screen knows when it ends, and connects then.</summary>
    void StartMaintenance(MaintananceModeStart _)
    {
        _inMaintenance = true;
        Announce(StateType.DISCONNECTED);
    }
}
