using Autofac;

namespace Thornvale.Client.App;

public sealed class AccountInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Register(context => context.Resolve<ClientOptions>().GameApi).SingleInstance();
        services.Single<UserAccount>();
    }
}
