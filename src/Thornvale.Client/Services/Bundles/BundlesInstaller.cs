using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Services.Bundles;

public sealed class BundlesInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<BundleStorage>();
        services.Single<AssetBundleManager>(eager: true);
        services.Single<AssetBundleMap>();
        services.RegisterType<GameObjectCache>().InstancePerLifetimeScope(); // one for each scene
        services.Single<DownloadedAssets>(eager: true);
    }
}
