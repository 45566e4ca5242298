using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Attribution;
using Thornvale.Client.Services.Downloads;
using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Push;
using Thornvale.Core.Net.Rest;
using static Thornvale.Client.App.ApplicationLifeCycle;

namespace Thornvale.Client.App;

/// <summary>Starts the services that the game can do without, once the player is signed in.</summary>
public sealed class ServicesLifeCycle(AppsFlyerService appsFlyerService, IFirebaseService firebaseService, FirebaseApi firebaseApi,
    SpriteDownloadService spriteDownloadService, AnalyticsManager analytics, TimeProvider time, CrmService crmService)
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    public async Task<ResultType> Initialize(CancellationToken cancel)
    {
        appsFlyerService.Initialize();
        analytics.Send(analytics.ConnectionEvents.AppsFlyerInit(appsFlyerService.IsInitialized));
        using var patience = new CancellationTokenSource(Patience, time);
        using var either = CancellationTokenSource.CreateLinkedTokenSource(cancel, patience.Token);
        if (!(await firebaseService.InitializeAsync(either.Token)).Success)
            return ResultType.MakeFailure(ErrorCategory.API_ERROR, -1, "error.services");
        if (!appsFlyerService.HasUninstallToken && firebaseService is { Available: true, DeviceIdToken: { } device })
            await appsFlyerService.SetUninstallToken(device);
        await firebaseService.InitializationCompletedAsync;
        if (firebaseService is { Available: true, DeviceIdToken.Length: > 0 }) firebaseApi.SendMessagingToken(firebaseService.DeviceIdToken, cancel);
        analytics.Send(analytics.ConnectionEvents.FirebaseInit(firebaseService.Available));
        analytics.Send(analytics.ConnectionEvents.IapServiceInit());
        crmService.RefreshPromotions();
        spriteDownloadService.ClearExpiredDiskCache();
        return ResultType.MakeSuccess();
    }
}
