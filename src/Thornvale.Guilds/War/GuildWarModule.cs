using Autofac;
using Thornvale.Client.Services.GuildWar;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Guilds.War;

public sealed class GuildWarModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<GuildWarScene>();
        services.Single<GuildWarsFeature>();
        services.Single<GuildWarBottomBar>();
        services.Single<GuildWarRegisterManager>();
        services.Single<WarFields>();
        services.Single<GuildWarMembersPanel>();
        services.Single<WarMemberWindows>();
        services.Single<GuildWarShopPanel>();
        services.Single<GuildWarBankTab>();
        services.Single<Donations>();
        services.Single<MachineGoods>();
        services.Single<TrapGoods>();
        services.Factory<GuildWarBattleItemsTab>();
        services.Factory<DonateWindow>();
        services.Single<GuildWarMapPanel>();
        services.Single<GuildWarHeroesPanel>();
        services.Single<WarFinish>();
        services.Single<WarSquads>();
        services.Factory<SquadOrder>();
        services.Single<GuildWarCastlePanel>();
        services.Single<GuildWarAddTeamPanel>();
        services.Single<GuildWarFieldTeamsPanel>();
        services.Single<GuildWarFieldSelectTeamPanel>();
        services.Single<GuildWarSelectFightPanel>();
        services.RedDot(Destinations.GuildWars, (GuildWarService war) => war.HasReward, isPrize: true);
        services.RedDot(Destinations.GuildWars, (GuildWarService war, GuildWarCastleService castle) => war.HasFreshHeroes() || castle.IsWaitingForSquad());
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<GuildWarScene>(ApplicationFeatures.GUILD_WAR)];

    public IEnumerable<LobbyTile> Tiles =>
    [
        new("OPEN_GUILD", "lobby.label.guild_war", Destinations.GuildWars) { Click = LobbyClick.Guild_wars, Widget = nameof(GuildWarInfoWidgetComponent) },
    ];
}
