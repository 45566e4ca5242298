using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Services.Downloads;

public sealed class DownloadsInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<StaticContentManager>();
        services.Single<LegalPages>();
        services.Single<WebDownloads>();
        services.Single<SpriteDownloadService>();
    }
}
