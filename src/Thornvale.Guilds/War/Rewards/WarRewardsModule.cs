using Autofac;

namespace Thornvale.Guilds.War;

public sealed class WarRewardsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<WarDates>();
        services.Single<ChestsInfo>();
        services.Factory<ChestsInfoWindow>();
        services.Single<GuildWarIndividualRewards>();
        services.Single<GuildWarRewardsPanel>();
        services.Single<GuildWarHistoryPanel>();
        services.Single<GuildWarRankingPanel>();
        services.Single<GuildWarRewardsMainPanel>();
    }
}
