using Autofac;
using Thornvale.Client.Contracts.Battles;

namespace Thornvale.Battles.Modes.Competition;

public sealed class CompetitionModule : IFeatureModule
{
    public void Install(ContainerBuilder services) => services.Single<CompetitionBattleMode>();

    public IEnumerable<IFeatureEntry> Features => [new CompetitionBattleFeatureEntry(BattleModesModule.BattleScenes) { Element = typeof(CompetitionBattleMode) }];
}
