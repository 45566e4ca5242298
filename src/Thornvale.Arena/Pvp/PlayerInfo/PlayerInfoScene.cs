using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Arena.Pvp;

public sealed class PlayerInfoScene : RootElementBase
{
    [SceneField] PlayerInfoPanelPresenter _panel = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] PlayerInfo _feature = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<PlayerInfoPanel>(_panel));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.PLAYER_INFO, _feature));
        return Task.CompletedTask;
    }
}
