using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Developer;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using static Thornvale.Client.Analytics.GamePreparationEvents;
using static Thornvale.Client.App.ApplicationLifeCycle;

namespace Thornvale.Client.App;

/// <summary>
/// What happens while the player looks at the loading screen, all at once: the server lets him in, scenes are built, and the pictures and sounds that he needs
/// soon are fetched. The others follow in the background.
/// </summary>
public sealed class LoadingScreen2(
    LoadingScreenPanel panel,
    ApplicationStart applicationStart,
    ApplicationNavigation applicationNavigation,
    ApplicationLifeCycle applicationLifeCycle,
    ConnectionLifeCycle connectionLifeCycle,
    AssetBundleManager assetBundleManager,
    ABTestService abTestService,
    RootSceneHelper rootSceneHelper,
    LogicRegistry logicRegistry,
    AnalyticsManager analytics,
    WindowNotificationsManager windowNotifications,
    GameConfig config,
    MainLoop loop,
    ILog log,
    IDeveloperConsole? console = null) : NavigationElementBase
{
    static readonly string[] GlobalBundles = ["local_common", "local_particles", "local_hexmaps_common", "local_lobby"];

    IDisposable? _backBlock;
    bool _firstLoader = true, _holdBundles = true;

    /// <summary>The first one is seen as soon as there is anything to see; the terms are read before the same stage.</summary>
    public override NavigationManager.LoaderMode StartUpLoader(string? previousFeature) =>
        previousFeature is null or "" or ApplicationFeatures.TERMS_OF_SERVICE ? NavigationManager.LoaderMode.NONE : NavigationManager.LoaderMode.DEFAULT;

    public override async Task StartUp(object? parameters)
    {
        _backBlock ??= applicationNavigation.BlockGoBack();
        panel.Reset();
        await rootSceneHelper.SetupFullScreen(panel);
        for (var frame = 0; frame < 3; frame++) await loop.NextFrame();
        panel.LoaderId = Guid.NewGuid().ToString();
        Run((parameters as LoadingScreenParameters)?.LoadScenes).Forget();
        Report(StartEndAction.Start);
    }

    public override Task Restart(object? parameters) => StartUp(parameters);

    public override Task TearDown()
    {
        Report(StartEndAction.End);
        panel.LoaderId = "";
        _firstLoader = false;
        _backBlock?.Dispose();
        _backBlock = null;
        return Task.CompletedTask;
    }

    void Report(StartEndAction action)
    {
        if (_firstLoader) analytics.Send(analytics.GamePreparationEvents.PreloaderEvent(action, panel.LoaderId));
        analytics.Send(analytics.GamePreparationEvents.LoaderEvent(action, panel.LoaderId));
    }

    async Task Run(IReadOnlyList<string>? scenes)
    {
        var id = panel.LoaderId;
        var result = await Prepare(scenes);
        if (console is { LogsVisible: true }) await loop.Delay(1); // for who reads along
        if (id == panel.LoaderId) await applicationStart.LoadingResult(result); // otherwise the player was led elsewhere meanwhile
    }

    async Task<ResultType> Prepare(IReadOnlyList<string>? scenes)
    {
        panel.LoadingScenes = scenes != null;
        try
        {
            var progress = new ProgressMethod(panel.ReportServerConnectionProgress);
            await Task.WhenAll(applicationLifeCycle.WaitForServerInit(progress), PrepareScenes(scenes), PrepareAssets());
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            log.Error("The game could not be loaded", e);
            return ResultType.MakeFailure(ErrorCategory.API_ERROR, -1, e.Message);
        }
        var result = await applicationLifeCycle.WaitForServerInit(); // the server may have gone since
        return connectionLifeCycle.CheckConnection().Success && assetBundleManager.UnrecoverableFailure
            ? ResultType.MakeFailure(ErrorCategory.ASSETS, -21, "error.pictures")
            : result;
    }

    Task PrepareScenes(IReadOnlyList<string>? scenes) => scenes == null ? Task.CompletedTask
        : logicRegistry.Get<RootScene>("RootScene")!.LoadScenes(scenes, new ProgressMethod(panel.ReportScenesLoadingProgress));

    async Task PrepareAssets()
    {
        if (!assetBundleManager.ManifestReady) await UntilReady(SubSystem.ASSET_BUNDLE);
        await UntilReady(SubSystem.GAME_API, SubSystem.CONNECTION);
        if (applicationLifeCycle.IsConnectionFailed) return;
        await Download(new ProgressRemap(.05f, .98f, new ProgressMethod(panel.ReportAssetsDownloadingProgress)));
        if (assetBundleManager.UnrecoverableFailure) return;
        await HoldGlobalBundles();
        await windowNotifications.PrepareCrmNotifications();
        panel.ReportAssetsDownloadingProgress(1);
    }

    Task UntilReady(params SubSystem[] systems) =>
        loop.Until(() => applicationLifeCycle.IsConnectionFailed || systems.All(applicationLifeCycle.IsSystemInitialized));

    /// <summary>The bar shows the share of what was missing when it began.</summary>
    async Task Download(IProgress<float> progress)
    {
        assetBundleManager.PauseDownloading = false;
        assetBundleManager.MaxParallelDownloads = abTestService.GetParameterInt("concurrent-download", "max-parallel-downloads", 4);
        var needed = applicationNavigation.RequireAssetBundlesBelowPriority;
        var missing = assetBundleManager.CountMissing(needed);
        while (!assetBundleManager.BundlesReady(needed) && !assetBundleManager.UnrecoverableFailure)
        {
            progress.Report(1 - assetBundleManager.CountMissing(needed) / missing);
            await loop.NextFrame();
        }
        progress.Report(1);
    }

    /// <summary>What every screen shows stays loaded as long as the game runs, and so does the lobby's map where it has a bundle of its own.</summary>
    Task HoldGlobalBundles()
    {
        if (!_holdBundles) return Task.CompletedTask;
        _holdBundles = false;
        string[] bundles = config.LobbyMapConfig.BundleName is { Length: > 0 } map ? [.. GlobalBundles, $"local_{map}"] : GlobalBundles;
        return Task.WhenAll(bundles.Select(bundle => assetBundleManager.HoldBundle(bundle, applicationLifeCycle)));
    }
}
