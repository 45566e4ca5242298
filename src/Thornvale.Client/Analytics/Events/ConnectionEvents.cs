using Thornvale.Client.App;

namespace Thornvale.Client.Analytics;

/// <summary>Starting up and connecting again.</summary>
public sealed class ConnectionEvents(AnalyticsContext context) : EventBase(context, EventCategories.CONNECTION)
{
    public AnalyticsEvent FullReconnectEnd() => CreateEvent("full_reconnect_end");
    public AnalyticsEvent QuickReconnectEnd() => CreateEvent("quick_reconnect_end");
    public AnalyticsEvent AccountInitEnd() => CreateEvent("account_init_end");

    /// <summary>The id itself stays on this computer: whoever knows it can play the account.</summary>
    public AnalyticsEvent InstallationIdCreated() => CreateEvent("installation_id_created").AddParam("InstallationId", "None");

    public AnalyticsEvent HealthCheckEnd() => CreateEvent("health_check_end");
    public AnalyticsEvent KivConnectionEnd() => CreateEvent("kiv_connection_init_end");
    public AnalyticsEvent AssetsInitEnd() => CreateEvent("assets_init_end");
    public AnalyticsEvent ServicesInitEnd() => CreateEvent("services_init_end");
    public AnalyticsEvent DefaultSocialServiceInitialized() => CreateEvent("default_social_service_initialized");
    public AnalyticsEvent FacebookServiceInitialized() => CreateEvent("facebook_service_initialized");
    public AnalyticsEvent AppleIdServiceInitialized() => CreateEvent("apple_id_service_initialized");
    public AnalyticsEvent CustomServerInfoInitialized() => CreateEvent("custom_server_info_initialized");
    public AnalyticsEvent CustomServerInfoNotInitialized() => CreateEvent("custom_server_info_not_initialized");
    public AnalyticsEvent HealthCheckResult(string outcome) => CreateEvent("health_check_result").AddParam("Outcome", outcome);

    public AnalyticsEvent KivInitializationConnectionResult(ApplicationLifeCycle.ResultType resultType) =>
        CreateEvent("kiv_initialization_connection_result").AddParam("ResultType", Describe(resultType));

    public AnalyticsEvent KivInitializationClientVersionResult(ApplicationLifeCycle.ResultType resultType) =>
        CreateEvent("kiv_initialization_client_version_result").AddParam("ResultType", Describe(resultType));

    public AnalyticsEvent KivTaskProcessingResult(ApplicationLifeCycle.ResultType resultType) =>
        CreateEvent("kiv_task_processing_result").AddParam("ResultType", Describe(resultType));

    public AnalyticsEvent AssetsPathLoadingResult(bool isSuccess) => CreateEvent("assets_path_loading_result").AddParam("IsSuccess", isSuccess);
    public AnalyticsEvent AssetsBundleManifestLoading(bool isReady) => CreateEvent("assets_bundle_manifest_loading").AddParam("IsReady", isReady);
    public AnalyticsEvent AssetsBundleMapInitEnd(bool isReady) => CreateEvent("assets_bundle_map_init_end").AddParam("IsReady", isReady);
    public AnalyticsEvent AppsFlyerInit(bool isReady) => CreateEvent("apps_flyer_init_end").AddParam("IsReady", isReady);
    public AnalyticsEvent FirebaseInit(bool isReady) => CreateEvent("firebase_init_end").AddParam("IsReady", isReady);
    public AnalyticsEvent IapServiceInit() => CreateEvent("iap_service_init_end");

    public AnalyticsEvent ActionResultSuccess(ApplicationLifeCycle.SubSystem subSystem, ApplicationLifeCycle.ResultType resultType) =>
        CreateEvent("action_result_success").AddParam("SubSystem", (object)(int)subSystem).AddParam("ResultType", Describe(resultType));

    public AnalyticsEvent ActionResultError(ApplicationLifeCycle.SubSystem subSystem, ApplicationLifeCycle.ResultType resultType) =>
        CreateEvent("action_result_error").AddParam("SubSystem", (object)(int)subSystem).AddParam("ResultType", Describe(resultType));

    public AnalyticsEvent ActionResultRetry(ApplicationLifeCycle.SubSystem subSystem, ApplicationLifeCycle.ResultType resultType, int retryCount) =>
        CreateEvent("action_result_retry").AddParam("SubSystem", (object)(int)subSystem).AddParam("ResultType", Describe(resultType))
            .AddParam("RetryCount", retryCount);

    /// <summary>Enumerations travel by name elsewhere, but these always went as numbers.</summary>
    static OrderedDictionary<string, object?> Describe(ApplicationLifeCycle.ResultType result) => new()
    {
        ["Success"] = result.Success,
        ["ErrorCategory"] = (int)result.ErrorCategory,
        ["ErrorCode"] = result.ErrorCode,
        ["ErrorMessage"] = result.ErrorMessage,
    };
}
