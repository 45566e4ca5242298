using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Contracts.Guilds;

namespace Thornvale.Battles.Tests.Window;

/// <summary>Stands in for what a battle asks of other features.</summary>
sealed class NeighbouringFeatures : IFeatureModule, IRaidBossBreak
{
    public long BreakTimer { get; set; }

    public void Install(ContainerBuilder services) => services.RegisterInstance(this).AsSelf().AsImplementedInterfaces();

    public bool RaidBossPlayableBreakActive() => BreakTimer > 0;
    public bool RaidBossNonPlayableBreakActive() => false;
    public long GetRaidBossBreakTimer() => BreakTimer;
}
