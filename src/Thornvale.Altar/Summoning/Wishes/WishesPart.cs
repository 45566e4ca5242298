using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Altar.Summoning.Wishes;

public sealed class WishesPart : AltarPart
{
    [SceneField] WishlistPanelPresenter _wishlist = null!;

    public override IEnumerable<IDisposable> Register(ScrollsAltarScene scene) => [scene.Panels.Register<WishlistPanel>(_wishlist)];
}

public sealed class WishesModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<WishlistService>();
        services.Single<WishlistPanel>();
        services.Single<WishlistItem>();
    }
}
