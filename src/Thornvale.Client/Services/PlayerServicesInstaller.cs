using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Services.BattlePass;
using Thornvale.Client.Services.Battles;
using Thornvale.Client.Services.Calendars;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Inbox;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Quests;
using Thornvale.Client.Services.Resources;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Services.Sparring;
using Thornvale.Client.Services.Summoning;
using Thornvale.Client.Services.Teams;

namespace Thornvale.Client.Services;

/// <summary>What many features ask about the player's heroes, teams and dragons.</summary>
public sealed class PlayerServicesInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<PlayerTeamsService>();
        services.Single<MultiBattleService>();
        services.Single<SpeedTicketService>();
        services.Single<HeroCollectionService>();
        services.Single<ActiveStorageService>();
        services.Single<DragonsService>();
        services.Single<SparringService>();
        services.Single<DragonsTavernService>();
        services.Single<ScrollsBoostService>();
        services.Single<ScrollsService>();
        services.Single<ShardService>();
        services.Single<HeroTagService>();
        services.Single<LongRunningProcessService>();
        services.Single<PlayerInboxRewardsService>();
        services.Single<PurchaseService>(eager: true);
        services.Single<ShopShelves>();
        services.Single<SubscriptionManagement>();
        services.Single<ShopStateIndicator>();
        services.Single<BuyPackageService>();
        services.Single<QuestsService>();
        services.Single<QuestVisits>(eager: true);
        services.Single<MissionsService>();
        services.Single<PathOfDestinyService>();
        services.Single<PathActions>();
        services.Single<PodIcon>();
        services.Single<CalendarsService>();
        services.Single<PlaytimeRewardsService>(eager: true);
        services.Single<BattlePassService>();
        services.Single<BattlePassOfferWindowHelper>();
        services.Single<GameResourcesWindow>();
        services.Single<HeroResourcesTopBar>();
        services.Single<DragonResourcesTopBar>();
    }
}
