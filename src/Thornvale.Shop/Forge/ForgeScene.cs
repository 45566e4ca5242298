using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Shop;

public sealed class ForgeScene : RootElementBase
{
    [SceneField] ForgeMainPanelPresenter _panel = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] ForgeFeature _feature = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<ForgeMainPanel>(_panel));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.FORGE, _feature));
        return Task.CompletedTask;
    }
}
