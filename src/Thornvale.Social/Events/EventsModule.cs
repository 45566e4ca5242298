using Autofac;
using Thornvale.Client.Contracts.Events;

namespace Thornvale.Social.Events;

public sealed class EventsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<EventsFeature>();
        services.Single<EventsMainPanel>();
        services.Factory<EventsDetailsPanel>(); // pages link to each other
        services.Single<EventClaims>();
        services.Single<EventContributions>();
        services.Single<EventFigures>();
        services.Single<BattleEventFeature>();
        services.Single<BattleEventPanel>();
        services.RedDot(Destinations.Events,
            (Gamestate player) => player.EventsCollection.AllItemsEnumerable.Any(running => running.HasSomethingToClaim), isPrize: true);
        services.RedDot(Destinations.Events, NotificationType.EVENT);
    }

    public IEnumerable<IFeatureEntry> Features =>
        [new EventsFeatureEntry { Element = typeof(EventsFeature) }, new BattleEventFeatureEntry { Element = typeof(BattleEventFeature) }];
}
