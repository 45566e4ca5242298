namespace Thornvale.Maps.Lobby;

public sealed class LobbySceneRoot : RootElementBase
{
    [SceneField] LobbyHexMapPresenter _hexMapPresenter = null!;
    [SceneField] LobbyHexMapPresenter2 _hexMapPresenter2 = null!;
    [Inject] LobbyScene _lobbyNavigation = null!;
    [Inject] NavigationManager _navigationManager = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _defaultPanel = null!;

    public override Task Load()
    {
        DisposeOnUnload(_navigationManager.Register(ApplicationFeatures.LOBBY, _lobbyNavigation));
        DisposeOnUnload(_defaultPanel.PresenterMap.Register<LobbyHexMap>(_hexMapPresenter, lobby => !lobby.IsLobbyWideFeatureActive));
        DisposeOnUnload(_defaultPanel.PresenterMap.Register<LobbyHexMap>(_hexMapPresenter2, lobby => lobby.IsLobbyWideFeatureActive));
        return Task.CompletedTask;
    }
}
