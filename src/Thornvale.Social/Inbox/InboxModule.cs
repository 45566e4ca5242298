using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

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
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<InboxScene2>(ApplicationFeatures.INBOX)];
}
