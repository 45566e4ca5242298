using Thornvale.Client.Analytics;
using static Thornvale.Client.App.ApplicationLifeCycle;

namespace Thornvale.Client.App;

/// <summary>The steps that bring the game up, in the order in which they have to run.</summary>
public enum ActionRequired { HEALTH_CHECK, ACCOUNT_INIT, KIV_CONNECTION, SERVICES, ASSETS }

/// <summary>Runs one step at a time. A step that throws has failed like any other.</summary>
public sealed class StartActions(GameApiLifeCycle gameApi, AccountLifeCycle account, ConnectionLifeCycle connection, ServicesLifeCycle services,
    AssetBundleLifeCycle assets, AnalyticsManager analytics, ILog log)
{
    public static SubSystem SubSystemOf(ActionRequired action) => action switch
    {
        ActionRequired.HEALTH_CHECK => SubSystem.GAME_API,
        ActionRequired.ACCOUNT_INIT => SubSystem.ACCOUNT,
        ActionRequired.KIV_CONNECTION => SubSystem.CONNECTION,
        ActionRequired.SERVICES => SubSystem.SERVICES,
        _ => SubSystem.ASSET_BUNDLE,
    };

    public async Task<ResultType> Run(ActionRequired action, CancellationToken token)
    {
        try
        {
            return await (action switch
            {
                ActionRequired.HEALTH_CHECK => gameApi.CheckHealth(token),
                ActionRequired.ACCOUNT_INIT => account.Initialize(account.PrepareAccount(), token),
                ActionRequired.KIV_CONNECTION => connection.InitializeKiv(token),
                ActionRequired.SERVICES => services.Initialize(token),
                _ => assets.InitializeAssetBundles(token),
            });
        }
        catch (Exception e)
        {
            if (e is not OperationCanceledException) log.Error($"{action} failed", e);
            return ResultType.MakeFailure(ErrorCategory.API_ERROR, -1, e.Message);
        }
        finally
        {
            var events = analytics.ConnectionEvents;
            analytics.Send(action switch
            {
                ActionRequired.HEALTH_CHECK => events.HealthCheckEnd(),
                ActionRequired.ACCOUNT_INIT => events.AccountInitEnd(),
                ActionRequired.KIV_CONNECTION => events.KivConnectionEnd(),
                ActionRequired.SERVICES => events.ServicesInitEnd(),
                _ => events.AssetsInitEnd(),
            });
        }
    }
}
