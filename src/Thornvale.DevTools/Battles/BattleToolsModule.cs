using Autofac;

namespace Thornvale.DevTools;

public sealed class BattleToolsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Factory<BattlefieldDebugPanel>();
        services.Factory<BattleLogger>();
    }
}
