using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Bundles;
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
    ApplicationFeaturesMap features,
    RootSceneHelper rootSceneHelper,
    LogicRegistry logicRegistry,
    AnalyticsManager analytics,
    MainLoop loop) : NavigationElementBase
{
    static readonly string[] s_globalBundles = ["local_common", "local_particles", "local_hexmaps_common", "local_lobby"];

    IDisposable? _backBlock;
    bool _firstLoader = true, _holdBundles = true;

    /// <summary>The first one is seen as soon as there is anything to see.</summary>
    public override NavigationManager.LoaderMode StartUpLoader(string? previousFeature) =>
        string.IsNullOrEmpty(previousFeature) ? NavigationManager.LoaderMode.NONE : NavigationManager.LoaderMode.DEFAULT;

    public override async Task StartUp(object? parameters)
    {
        _backBlock ??= applicationNavigation.BlockGoBack();
        panel.Reset();
        await rootSceneHelper.SetupFullScreen(panel);
        for (var frame = 0; frame < 3; frame++) await loop.NextFrame();
        panel.LoaderId = Guid.NewGuid().ToString();
        Prepare((parameters as LoadingScreenParameters)?.LoadScenes).Forget();
        Report(StartEndAction.Start);
    }

    public override Task Restart(object? parameters) => StartUp(parameters);

    public override Task TearDown()
    {
        Report(StartEndAction.End);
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

    async Task Prepare(IReadOnlyList<string>? scenes)
    {
        panel.LoadingScenes = scenes != null;
        var server = applicationLifeCycle.WaitForServerInit(new ProgressMethod(panel.ReportServerConnectionProgress));
        await Task.WhenAll(server, PrepareScenes(scenes), PrepareAssets());
        var result = await server;
        if (connectionLifeCycle.CheckConnection().Success && assetBundleManager.UnrecoverableFailure)
            result = ResultType.MakeFailure(ErrorCategory.ASSETS, -21, "Unable to download all asset bundles!");
        await applicationStart.LoadingResult(result);
    }

    async Task PrepareScenes(IReadOnlyList<string>? scenes)
    {
        if (scenes == null) return;
        await features.Ready;
        await logicRegistry.Get<RootScene>("RootScene")!.LoadScenes(scenes, new ProgressMethod(panel.ReportScenesLoadingProgress));
    }

    async Task PrepareAssets()
    {
        if (!assetBundleManager.ManifestReady) await UntilReady(SubSystem.ASSET_BUNDLE);
        await UntilReady(SubSystem.GAME_API, SubSystem.CONNECTION);
        if (applicationLifeCycle.IsConnectionFailed) return;
        await Download(new ProgressRemap(.05f, .98f, new ProgressMethod(panel.ReportAssetsDownloadingProgress)));
        if (assetBundleManager.UnrecoverableFailure) return;
        await HoldGlobalBundles();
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

    /// <summary>What every screen shows stays loaded as long as the game runs.</summary>
    async Task HoldGlobalBundles()
    {
        if (!_holdBundles) return;
        _holdBundles = false;
        foreach (var bundle in s_globalBundles) await assetBundleManager.HoldBundle(bundle, applicationLifeCycle);
    }
}
