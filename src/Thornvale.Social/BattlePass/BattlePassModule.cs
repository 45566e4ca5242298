using Autofac;

namespace Thornvale.Social.BattlePass;

public sealed class BattlePassModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<BattlePassFeature>();
        services.Single<BattlePassPanel>();
        services.RegisterType<BattlePassOfferOpener>().As<IPromotionOpener>().SingleInstance();
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<BattlePassFeature>(ApplicationFeatures.BATTLE_PASS) { Panels = [typeof(BattlePassPanel)] }];
}
