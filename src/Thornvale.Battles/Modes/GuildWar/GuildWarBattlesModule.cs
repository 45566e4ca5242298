using Autofac;

namespace Thornvale.Battles.Modes.GuildWar;

public sealed class GuildWarBattlesModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<GuildWarBattleMode>();
        services.Single<GuildWarTestBattleMode>();
        services.Single<PracticeMachines>();
    }

    public IEnumerable<IFeatureEntry> Features =>
    [
        new BattleFeatureEntry<GuildWarBattleMode>(ApplicationFeatures.GUILD_WAR_BATTLE),
        new BattleFeatureEntry<GuildWarTestBattleMode>(ApplicationFeatures.GUILD_WAR_TEST_BATTLE),
    ];
}
