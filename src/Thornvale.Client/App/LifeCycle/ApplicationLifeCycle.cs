using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Configuration;
using Thornvale.Client.Services.Reminders;
using Thornvale.Core.Net;
using static Thornvale.Core.Shared.Signals.OnConnectionStateChangedSignal;

namespace Thornvale.Client.App;

/// <summary>
/// Brings the game up and keeps it connected. Steps run one after the other, and each is tried again a few times before the
/// player hears of it. Pictures and sounds come beside them, in a run of their own.
/// </summary>
public sealed partial class ApplicationLifeCycle(StartActions actions, ConnectionLifeCycle connectionLifeCycle, AccountLifeCycle accountLifeCycle,
    GlobalConfigService globalConfigService, TranslationsService translationsService, Notifications notifications, Gamestate gamestate,
    SetGamePropertiesMessage setGameProperties, LogicReloadedBroadcast logicReloaded,
    NetworkReachabilityHelper reachability, IServerClock serverClock, TimeProvider time, SignalBus signalBus, ApplicationLifeCycleDiagnostic diagnostic,
    AnalyticsManager analytics, MainLoop loop) : ITick
{
    const int MaxRetries = 3;
    /// <summary>Seconds before the first retry; the second waits twice as long.</summary>
    const double RetryDelay = 3;

    static readonly ActionRequired[] ReconnectActions = [ActionRequired.HEALTH_CHECK, ActionRequired.ACCOUNT_INIT, ActionRequired.KIV_CONNECTION];
    static readonly ActionRequired[] AllActionsWithServices = [.. ReconnectActions, ActionRequired.SERVICES];
    static readonly SubSystem[] AllSystems =
        [SubSystem.GAME_API, SubSystem.CONNECTION, SubSystem.ACCOUNT, SubSystem.ASSET_BUNDLE, SubSystem.SERVICES];

    readonly HashSet<SubSystem> _initialized = [];
    /// <summary>What was given up, in that order. What is still being tried is not among it.</summary>
    readonly OrderedDictionary<SubSystem, ResultType> _errors = [];
    readonly CancellationTokenProvider _abortReconnect = new();
    bool _initializeInProgress, _assetsInProgress;

    /// <summary>The game can't go on by itself. It stays so until the next reconnect.</summary>
    public bool IsConnectionFailed => _errors.Keys.Any(system => system != SubSystem.SERVICES);

    /// <summary>Starts everything and returns at once.</summary>
    public void StartApplication()
    {
        gamestate.GameProperties.PropertiesChanged += properties => setGameProperties.Send(new() { GameProperties = new(properties) }, _ => { });
        logicReloaded.OnResponse += _ => ReloadLogic().Forget();
        accountLifeCycle.OnAccountRestored += () => FullReconnect().Forget();
        accountLifeCycle.OnAccountDiscarded += AbortReconnect;
        reachability.ReachableChanged += NetworkReachabilityChanged;
        signalBus.Subscribe<MaintananceModeStart>(StartMaintenance);
        notifications.CancelAllNotifications();
        Start().Forget();
        RequestAssetBundle().Forget();
    }

    async Task Start()
    {
        _initializeInProgress = true;
        ResultType result;
        try { result = await ProceedActions(_abortReconnect.GetCancellationToken(), AllActionsWithServices); }
        finally { _initializeInProgress = false; }
        diagnostic.Log($"APPLICATION_LIFE_CYCLE Initialization finished: {result}");
        signalBus.Fire(new OnApplicationInitialized(result));
    }

    public bool IsSystemInitialized(SubSystem system) => _initialized.Contains(system);

    public bool CheckConnectionStatus() => IsSystemInitialized(SubSystem.GAME_API) && IsSystemInitialized(SubSystem.CONNECTION);

    public void ClearSystemData(SubSystem system)
    {
        _initialized.Remove(system);
        _errors.Remove(system);
    }

    /// <summary>Waits until all is up or something was given up, also when that has happened before.</summary>
    public async Task<ResultType> WaitForServerInit(IProgress<float>? progress = null)
    {
        var up = -1;
        while (true)
        {
            if (_initialized.Count > up)
            {
                up = _initialized.Count;
                progress?.Report(Math.Min(1, (up + 1f) / AllSystems.Length));
            }
            if (AllSystems.All(IsSystemInitialized) || _errors.Count > 0) break;
            await loop.NextFrame();
        }
        var result = _errors.Count == 0 ? ResultType.MakeSuccess() : _errors.GetAt(0).Value;
        diagnostic.Log($"APPLICATION_LIFE_CYCLE: Init complete with result {result}");
        progress?.Report(1);
        return result;
    }

    /// <summary>Runs beside everything else, once the server is there and until it has worked.</summary>
    async Task RequestAssetBundle()
    {
        if (_assetsInProgress || IsSystemInitialized(SubSystem.ASSET_BUNDLE)) return;
        _assetsInProgress = true;
        try
        {
            ClearSystemData(SubSystem.ASSET_BUNDLE);
            await loop.Until(() => IsSystemInitialized(SubSystem.GAME_API));
            await ProceedActions(CancellationToken.None, ActionRequired.ASSETS);
        }
        finally { _assetsInProgress = false; }
    }

    async Task<ResultType> ProceedActions(CancellationToken token, params IEnumerable<ActionRequired> required)
    {
        var pending = new SortedSet<ActionRequired>(required);
        for (var retries = 0; pending.Count > 0;)
        {
            if (token.IsCancellationRequested)
                return CheckConnectionStatus() ? ResultType.MakeSuccess() : ResultType.MakeFailure(ErrorCategory.NONE, -1, "error.aborted");
            if (PlaysElsewhere) return GiveWay();
            var action = pending.Min;
            var system = StartActions.SubSystemOf(action);
            var result = await actions.Run(action, token);
            if (result.Success)
            {
                analytics.Send(analytics.ConnectionEvents.ActionResultSuccess(system, result));
                _initialized.Add(system);
                _errors.Remove(system);
                pending.Remove(action);
                retries = 0;
                continue;
            }
            diagnostic.Warn($"APPLICATION_LIFE_CYCLE: {action}: {result}");
            if (token.IsCancellationRequested || PlaysElsewhere) continue;
            var final = result.ErrorCategory is ErrorCategory.MAINTENANCE_MODE or ErrorCategory.INVALID_VERSION;
            if (final) analytics.Send(analytics.ConnectionEvents.ActionResultError(system, result));
            if (!final && retries < MaxRetries)
            {
                analytics.Send(analytics.ConnectionEvents.ActionResultRetry(system, result, retries));
                // The session has ended, so the same one would be refused again.
                if (result.ErrorCategory == ErrorCategory.BAD_CREDENTIALS) pending.Add(ActionRequired.ACCOUNT_INIT);
                await loop.Delay(RetryDelay * ++retries);
                continue;
            }
            GiveUp(action, system, result, final);
            return result;
        }
        return ResultType.MakeSuccess();
    }

    void GiveUp(ActionRequired action, SubSystem system, ResultType result, bool final)
    {
        _errors[system] = result;
        if (result.ErrorCategory == ErrorCategory.INVALID_VERSION) _autoReconnectBlocked = true; // it won't change while the game runs
        if (final) return;
        diagnostic.Error(new ExceptionWithCode($"{result.ErrorCode}", $"APPLICATION_LIFE_CYCLE: Retry of action {action} exceed limit"));
        if (!ReconnectActions.Contains(action)) return;
        _autoReconnectBlocked = true;
        Announce(StateType.DISCONNECTED);
    }

    void Announce(StateType state) => signalBus.Fire(new OnConnectionStateChangedSignal(state));
}
