using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Social.Library;

public sealed class LibraryModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<LibraryScene>();
        services.Single<LibraryPanel>();
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<LibraryScene>(ApplicationFeatures.LIBRARY)];
}
