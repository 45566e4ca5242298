using Autofac;
using Thornvale.Client.Services.Promotions.Videos;
using Thornvale.Maps.Lobby.Lessons;
using Thornvale.Maps.Overlay;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Maps.Lobby;

public sealed class LobbyFeatureEntry() : FeatureEntryBase(ApplicationFeatures.LOBBY, "Lobby", "TopBar", "IconsOverlayScene");

public sealed class LobbyModule : IFeatureModule
{
    /// <summary>A window of the lobby.</summary>
    public static readonly Destination Theatre = new(ApplicationFeatures.LOBBY) { ReportedAs = ContentType.THEATRE };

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
        services.RedDot(Theatre, (RewardedVideoOfferHelper videos) => videos.CanShowDotNotification(LobbyHexMap.Place));
    }

    public IEnumerable<string> Scenes => ["Lobby", "IconsOverlayScene"];

    public IEnumerable<IFeatureEntry> Features => [new LobbyFeatureEntry()];

    public IEnumerable<LobbyTile> Tiles =>
    [
        new("OPEN_THEATRE", "lobby.label.theater", Theatre) { Click = LobbyClick.Theater, OpensAfterLesson = true },
        new("OPEN_MINI_PORTAL", "lobby.label.mini_portal", new(ApplicationFeatures.MINI_PORTAL)),
    ];
}
