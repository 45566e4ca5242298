using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Push;
using Thornvale.Client.Services.Reminders;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Panels;
using Thornvale.Core.Net;
using static Thornvale.Client.App.ApplicationLifeCycle;

namespace Thornvale.Client.App;

/// <summary>
/// The way from the first frame into the game, and back into it after the connection broke: terms, loading screen, and then whatever the player should see first.
/// </summary>
public sealed class ApplicationStart(
    ApplicationNavigation navigation,
    ApplicationLifeCycle lifeCycle,
    ClientOptions options,
    ApplicationFeaturesMap features,
    TermsOfServiceManager termsOfServiceManager,
    GameBeginning gameBeginning,
    DisconnectedManager disconnectedManager,
    ServerMaintenanceManager serverMaintenanceManager,
    InGameNotificationsService notifications,
    NotificationSideBar sideBar,
    ToastNotificationsManager toastNotifications,
    SystemNotification reminders,
    AnalyticsManager analytics,
    IFirebaseService firebaseService,
    WindowStack windowStack,
    Templates templates,
    PresenterIndex presenters,
    NetworkReachabilityHelper reachability,
    RequestId requestId,
    SignalBus signalBus,
    Game game,
    ILog log,
    LogoutManager logoutManager,
    ProcessingPanelHelper processing)
{
    /// <summary>Until the game has been loaded once, the loading screen deals with a broken connection.</summary>
    bool _enabledAutoReconnect;
    /// <summary>The terms are read, and the loading screen is on its way. What the server says before that waits, or that screen would hide it.</summary>
    bool _begun;
    IDisposable? _backBlock;

    /// <summary>Connects the player with his server, in the background.</summary>
    public void SignIn()
    {
        signalBus.Subscribe<OnConnectionStateChangedSignal>(signal => ConnectionStateChanged(signal).Forget());
        signalBus.Subscribe<MaintananceModeStart>(signal => MoveToMaintanceMode(signal).Forget());
        lifeCycle.OnVersionRefused += result => AskForUpdate(result).Forget();
        reachability.ReachableChanged += disconnectedManager.NetworkChanged;
        game.PauseChanged += paused =>
        {
            if (paused) lifeCycle.Pause();
            else lifeCycle.Resume();
        };
        game.QuitRequested += lifeCycle.Quit;
        reminders.Clicked += reminder => analytics.Send(analytics.GamePreparationEvents.SystemNotification(reminder));
        firebaseService.SubscribeDeepLink(navigation.DeepLinkActivated);
        StartApplication().Forget();
    }

    /// <summary>What the player sees first. The root scene has built the screens for it already.</summary>
    /// <param name="seen">Called when a screen is there.</param>
    public async Task ShowGame(Action seen)
    {
        await ShowTermsOfService(seen);
        _begun = true;
        log.Info("Application_Life_Cycle: Init loading screen");
        try { await ShowLoadingScreen(); }
        finally { seen(); }
    }

    /// <summary>Scenes that are there already are passed over.</summary>
    Task ShowLoadingScreen() => navigation.MoveTo(ApplicationFeatures.LOADING_SCREEN, new LoadingScreenParameters { LoadScenes = features.BootScenes });

    async Task StartApplication()
    {
        await options.ServerStarted;
        lifeCycle.StartApplication();
    }

    async Task ShowTermsOfService(Action seen)
    {
        if (termsOfServiceManager.AcceptedCurrentVersion) return;
        var accepted = new TaskCompletionSource();
        log.Info("Application_Life_Cycle: Wait for term of service");
        await navigation.MoveTo(ApplicationFeatures.TERMS_OF_SERVICE, new TermsOfServiceParameters { TermsAccepted = () => accepted.TrySetResult() });
        seen();
        await accepted.Task;
    }

    /// <summary>The loading screen is done.</summary>
    public async Task LoadingResult(ResultType result)
    {
        if (!result.Success)
        {
            log.Info($"LoadingResult {result.ErrorCategory} {result.ErrorCode} {result.ErrorMessage}");
            navigation.Forget();
            if (result.ErrorCategory == ErrorCategory.INVALID_VERSION) await navigation.MoveTo(ApplicationFeatures.INVALID_VERSION);
            else if (result.ErrorCategory != ErrorCategory.MAINTENANCE_MODE)
                await navigation.MoveTo(ApplicationFeatures.DISCONNECTED,
                    new DisconnectedScreenParameters { ErrorCode = result.ErrorCode, ErrorDescription = result.ErrorMessage });
            return;
        }
        if (logoutManager.ShowLogoutScreen()) navigation.ShowNext(ApplicationFeatures.LOGOUT);
        _enabledAutoReconnect = true;
        AllowGoBack();
        gameBeginning.Run();
        await navigation.ContinueWhenFree();
        log.Info("The game has begun");
        templates.Prepare(presenters.Files); // or each screen would hold up the first frame that shows it
        gameBeginning.PrepareMessages();
        logoutManager.LogoutScreenShown();
        sideBar.Enable(this);
        toastNotifications.Enable();
        notifications.TriggerNotifications();
    }

    /// <summary>Signs the player in anew, and shows the loading screen meanwhile.</summary>
    public void RestartApplication()
    {
        requestId.ClearCounter();
        lifeCycle.Clear();
        ShowLoadingScreen().Forget(); // first: a server that rests answers at once, and would be covered
        lifeCycle.FullReconnect().Forget();
    }

    /// <summary>For a connected player who can take up nothing of what he left here.</summary>
    public async Task LoadAnew()
    {
        navigation.Forget();
        await ShowLoadingScreen(); // before the windows close: a battle takes that for an answer
        await windowStack.Clear();
    }

    async Task ConnectionStateChanged(OnConnectionStateChangedSignal signal)
    {
        log.Info($"ApplicationNavigation ConnectionStateChanged({signal.State}) AutoReconnect: {_enabledAutoReconnect}");
        if (!_enabledAutoReconnect || serverMaintenanceManager.HasBegun) return;
        if (signal.Connected)
        {
            AllowGoBack();
            await disconnectedManager.Finished();
            notifications.TriggerNotifications();
            return;
        }
        BlockGoBack();
        disconnectedManager.Reconnect(auto: signal.State == OnConnectionStateChangedSignal.StateType.RECONNECTING);
    }

    async Task MoveToMaintanceMode(MaintananceModeStart signal)
    {
        BlockGoBack();
        await game.Loop.Until(() => _begun);
        await ClearScreen();
        await navigation.MoveTo(ApplicationFeatures.DISCONNECTED, new ServerMaintenanceParameters { FinishTimestamp = signal.MaintenanceFinishTimestamp });
        await disconnectedManager.Finished(); // last, since the connection is reported lost, too
    }

    async Task AskForUpdate(ResultType result)
    {
        if (!_enabledAutoReconnect) return; // the loading screen tells it
        await disconnectedManager.Finished();
        await ClearScreen();
        await LoadingResult(result);
    }

    /// <summary>For a screen that must be seen and clicked, also by whoever still waits for an answer.</summary>
    Task ClearScreen()
    {
        processing.Clear();
        return windowStack.Clear();
    }

    void BlockGoBack()
    {
        signalBus.Fire(new OnGoBackWillBeDisabled());
        _backBlock ??= navigation.BlockGoBack();
    }

    void AllowGoBack()
    {
        _backBlock?.Dispose();
        _backBlock = null;
    }
}
