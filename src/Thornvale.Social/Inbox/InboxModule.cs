using Autofac;

namespace Thornvale.Social.Inbox;

/// <summary>What waits for the player until he collects it.</summary>
public sealed class InboxModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<InboxScene2>();
        services.Single<Inbox2Panel>();
        services.Single<InboxRewards>();
        services.Single<InboxMessages>();
        services.RedDot(Destinations.Inbox, (Gamestate player) => player.NotificationCollection.Has(NotificationType.INBOX), isPrize: true);
        services.RedDot(Destinations.Inbox, NotificationType.NEWS);
        services.RedDot(Destinations.Inbox, (Gamestate player) => player.ActiveCrmPromotions.GetInboxPromotions().Exists(letter => letter.TimestampShown == 0));
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<InboxScene2>(ApplicationFeatures.INBOX) { Panels = [typeof(Inbox2Panel)] }];
}
