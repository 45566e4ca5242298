using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Analytics;

public sealed class AnalyticsInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<AnalyticsContext>();
        // On a player's computer nothing is recorded or sent: without the switch no tracker is even made.
        services.Register(c => new AnalyticsManager(c.Resolve<AnalyticsContext>(),
            c.Resolve<DeveloperMode>().On ? c.Resolve<IEnumerable<IAnalyticsTracker>>() : [], c.Resolve<ILog>())).SingleInstance();
        services.Single<EquipmentObtainAnalyticHelper>();
        services.Single<OnboardingAnalyticsHelper>();

        services.Single<ConnectionAnalyticsService>(eager: true);
        services.Single<GamestateAnalyzeService>(eager: true);
        services.Single<InboxAnalyticsService>(eager: true);
        services.Single<GuildWarAnalyticsService>(eager: true);
        // These begin when the first loading has ended.
        services.Single<GameCurrencyAnalyticsService>();
        services.Single<EventsAnalyticsService>();
        services.Single<IndividualWarPointsAnalyticsService>();
    }
}
