using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Maps.Lobby.Lessons;
using Thornvale.Maps.Overlay;

namespace Thornvale.Maps.Lobby;

public sealed class LobbyFeatureEntry() : FeatureEntryBase(ApplicationFeatures.LOBBY, "Lobby", "TopBar", "IconsOverlayScene");

public sealed class LobbyModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<LobbyScene>();
        services.Single<LobbyHexMap>();
        services.Single<LobbyClicks>();
        services.Single<LobbyCodes>();
        services.Single<LobbyHandlers>();
        services.Single<BattleLobbyHandler>();
        services.Single<FeaturesLobbyHandler>();
        services.Single<WideLobbyHandler>();
        services.Single<DefaultLobbyHandler>();
        services.Single<LobbyLocks>();
        services.Single<IconsOverlay>();
        services.Single<IconsOverlayClicks>();
    }

    public IEnumerable<IFeatureEntry> Features => [new LobbyFeatureEntry()];
}
