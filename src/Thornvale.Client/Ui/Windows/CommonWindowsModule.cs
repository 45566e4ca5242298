using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Skills;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Those who open and fill the windows that all features share.</summary>
public sealed class CommonWindowsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<SkillsService>();
        services.Single<CreatureSkills>();
        services.Single<CreatureStats>();
        services.Single<CreatureWindowManager>();
        services.Single<HeroLocks>();
        services.Single<TitanExhaustedHelper>();
        services.Single<GearService>();
        services.Single<RelicsService>();
        services.Single<DetailCards>();
        services.Single<FilterWindowManager>();
        services.Single<ItemTooltipHelper>();
        services.Single<NotEnoughResources>();
        services.Single<PriceQuestion>();
        services.Single<ClaimRewardHelper>();
        services.Single<EnergyRefillPurchaseHelper>();
        services.Single<NotEnoughSpaceHelper>();
        services.Single<HeroPlaces>();
        services.Single<AccountBoostWindow>();
        services.RegisterType<NewsOpener>().As<INewsOpener>().AsSelf().SingleInstance();
        services.Single<RedeemCodeHelper>();
    }
}
