using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Ui.Bars;

/// <summary>The bars around most screens. Their scenes are there before the lobby.</summary>
public sealed class BarsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<BottomBar>();
        services.Single<TopBar>();
        services.Single<CurrencyPanel2>();
        services.Single<RootSceneHelper>();
    }
}
