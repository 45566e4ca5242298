using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Downloads;
using Thornvale.Core.Net.Rest;
using static Thornvale.Client.App.ApplicationLifeCycle;

namespace Thornvale.Client.App;

/// <summary>Learns where pictures and pages are served, and which bundles there are. What is known already is not asked for again.</summary>
public sealed class AssetBundleLifeCycle(StaticContentManager staticContent, AssetBundleManager bundles, AssetBundleMap map, AssetsApi assetsApi,
    LocalizationManager localizationManager, AnalyticsManager analytics)
{
    public async Task<ResultType> InitializeAssetBundles(CancellationToken token, IProgress<float>? progress = null)
    {
        var events = analytics.ConnectionEvents;
        if (bundles.StaticAssetBundlesPrefixes.Count == 0)
        {
            var paths = await FindAddresses(token);
            if (!paths.Success) return ResultType.MakeFailure(ErrorCategory.API_ERROR, paths.Code, "error.connection");
        }
        progress?.Report(.4f);
        if (!bundles.ManifestReady)
        {
            bundles.PauseDownloading = true; // until the loading screen says so
            var ready = await bundles.LoadManifestAsync(token);
            analytics.Send(events.AssetsBundleManifestLoading(ready));
            if (!ready) return ResultType.MakeFailure(ErrorCategory.ASSETS, -20, "error.manifest");
        }
        progress?.Report(.8f);
        if (!map.Ready)
        {
            map.Initialize();
            analytics.Send(events.AssetsBundleMapInitEnd(map.Ready));
        }
        progress?.Report(1);
        return ResultType.MakeSuccess();
    }

    /// <summary>The pages of another language lie elsewhere.</summary>
    public async Task<RestApi.Result<AssetsApi.AssetsPathResponse>> FindAddresses(CancellationToken token = default)
    {
        var paths = await assetsApi.AssetsPath(localizationManager.CurrentLanguage, token);
        analytics.Send(analytics.ConnectionEvents.AssetsPathLoadingResult(paths.Success));
        if (paths.Response is not { } found) return paths;
        staticContent.StaticContentPath = found.StaticHtmlUrls.FirstOrDefault() + found.HelpViewsPath;
        staticContent.StaticContentPrefixes = found.StaticHtmlUrls;
        bundles.StaticAssetBundlesPrefixes = found.StaticServerUrls;
        return paths;
    }
}
