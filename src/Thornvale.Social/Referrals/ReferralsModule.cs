using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Social.Referrals;

public sealed class ReferralsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<ReferralsFeature>();
        services.Single<ReferralsPanel>();
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<ReferralsFeature>(ApplicationFeatures.REFERRALS)];
}
