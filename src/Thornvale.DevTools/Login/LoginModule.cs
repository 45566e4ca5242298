using Autofac;

namespace Thornvale.DevTools;

public sealed class LoginModule : IFeatureModule
{
    public void Install(ContainerBuilder services) => services.Single<DebugLoginWindow>(eager: true);
}
