using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Maps.Lobby;

public sealed class LobbySceneRoot : RootElementBase
{
    [SceneField] LobbyHexMapPresenter _hexMapPresenter = null!;
    [Inject] LobbyScene _lobbyNavigation = null!;
    [Inject] NavigationManager _navigationManager = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _defaultPanel = null!;

    public override Task Load()
    {
        DisposeOnUnload(_navigationManager.Register(ApplicationFeatures.LOBBY, _lobbyNavigation));
        DisposeOnUnload(_defaultPanel.PresenterMap.Register<LobbyHexMap>(_hexMapPresenter));
        return Task.CompletedTask;
    }
}
