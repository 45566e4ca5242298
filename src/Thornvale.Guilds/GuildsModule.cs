using Autofac;
using Thornvale.Client.Services.Guilds;

namespace Thornvale.Guilds;

public sealed class GuildsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<GuildsScene>();
        services.Single<GuildsScenePanel>();
        services.Single<GuildTabs>();
        services.Factory<GuildChatBar>();
        services.Single<GuildWords>();
        services.Single<GuildListPanel>();
        services.Single<GuildJoinPanel>();
        services.Single<GuildRankingPanel>();
        services.Single<GuildSentRequestsPanel>();
        services.Single<GuildReceivedRequestsPanel>();
        services.Single<GuildCreatePanel>();
        services.Single<GuildHistoryPanel>();
        services.Single<GuildMemberPanel>();
        services.Single<MemberWindows>();
        services.Single<GuildTitanPanel>();
        services.Single<GuildTitanRewardsPanel>();
        services.Single<GuildTitansLeaguePanel>();
        services.Single<TitanRewards>();
        services.Single<GuildSettings>();
        services.Single<TitanChestsClaim>();
        services.Factory<GuildEditMemberRankWindow>();
        services.RegisterType<JoinedAGuildOpener>().As<INewsOpener>().SingleInstance();
        services.RegisterType<KickedFromGuildOpener>().As<INewsOpener>().SingleInstance();
        services.Factory<GuildCheckInRewardWindow>();
        services.RedDot(Destinations.Guilds,
            NotificationType.KICKED_FROM_GUILD, NotificationType.JOINED_A_GUILD, NotificationType.NEW_TITAN, NotificationType.ADDITIONAL_TITAN_KEY);
        services.RedDot(Destinations.Guilds, (GuildsService guilds) => guilds.HasSomethingToCollect || guilds.HasNewJoinRequest);
        services.RedDot(Destinations.Titan, NotificationType.NEW_TITAN);
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<GuildsScene>(ApplicationFeatures.GUILDS) { Panels = [typeof(GuildsScenePanel)] }];

    public IEnumerable<Destination> Ways => [Destinations.Guilds];
}
