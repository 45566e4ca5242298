namespace Thornvale.Shop.Shop;

/// <summary>Builds the shop behind the loading screen. Its windows are built when they are first shown.</summary>
public sealed class ShopSceneRoot : RootElementBase
{
    [SceneField] ShopPanelPresenter _panel = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<ShopPanel>(_panel));
        return Task.CompletedTask;
    }
}
