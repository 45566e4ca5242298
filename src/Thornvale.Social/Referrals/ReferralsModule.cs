using Autofac;
using Thornvale.Client.Services.Referrals;

namespace Thornvale.Social.Referrals;

public sealed class ReferralsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<ReferralsFeature>();
        services.Single<ReferralsPanel>();
        services.RegisterType<ReferralsInviteOpener>().As<IPromotionOpener>().SingleInstance();
        services.RedDot(Destinations.Referrals, NotificationType.NEW_REFERRAL);
        services.RedDot(Destinations.Referrals, (ReferralService referrals) => referrals.CanShowNotification());
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<ReferralsFeature>(ApplicationFeatures.REFERRALS) { Panels = [typeof(ReferralsPanel)] }];
}
