using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Services.Sharing;

public sealed class SharingInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services) => services.Single<DefaultShareService>();
}
