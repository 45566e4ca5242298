using Autofac;
using Thornvale.Battles.Modes.Arena;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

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
        new DuelFeatureEntry(ApplicationFeatures.GUILD_WAR_BATTLE) { Element = typeof(GuildWarBattleMode) },
        new DuelFeatureEntry(ApplicationFeatures.GUILD_WAR_TEST_BATTLE) { Element = typeof(GuildWarTestBattleMode) },
    ];
}
