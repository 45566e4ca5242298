using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Social.Events;

public sealed class EventsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<EventsFeature>();
        services.Single<EventsMainPanel>();
        services.Single<EventsDetailsPanel>();
        services.Single<EventClaims>();
        services.Single<EventContributions>();
        services.Single<EventFigures>();
        services.Single<BattleEventFeature>();
        services.Single<BattleEventPanel>();
    }

    public IEnumerable<IFeatureEntry> Features => [new EventsFeatureEntry { Element = typeof(EventsFeature) }, new BattleEventFeatureEntry { Element = typeof(BattleEventFeature) }];
}
