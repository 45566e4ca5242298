using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Ui.Widgets;

public sealed class WidgetsModule : IFeatureModule
{
    public void Install(ContainerBuilder services) => services.Single<ItemLooks>();
}
