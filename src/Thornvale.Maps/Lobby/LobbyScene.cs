using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Maps;
using Thornvale.Client.Services.Promotions;
using Thornvale.Maps.Lobby.Lessons;
using Thornvale.Maps.Overlay;
using Button = Thornvale.Maps.Overlay.IconsOverlay.Button;

namespace Thornvale.Maps.Lobby;

/// <summary>Shows the lobby, and keeps it up to date while it is on the screen.</summary>
public sealed class LobbyScene(
    LobbyHexMap lobbyHexMap,
    IconsOverlay overlay,
    RootSceneHelper rootSceneHelper,
    RootPanel rootPanel,
    TopBar topBar,
    BottomBar bottomBar,
    NotificationSideBar sideBar,
    WindowNotificationsManager windowNotifications,
    SoundsManager soundsManager,
    SignalBus signalBus,
    DifficultyService difficultyService,
    BackButtonManager backButtonManager,
    LobbyHandlers lessons,
    CrmService crmService,
    GuildWarService war,
    LobbyCodes codes,
    Gamestate gamestate) : NavigationElementBase
{
    static readonly Button[] OverlayButtons = [Button.INBOX, Button.CALENDAR, Button.REFERRALS, Button.EVENT, Button.TITAN];

    IDisposable? _gamestateChanges, _warChanges;

    public override async Task StartUp(object? parameters)
    {
        soundsManager.PlayMusic(Music.Menu);
        difficultyService.SetUnlock(gamestate.Commander.UnlockedDifficulties, reinitialize: true);
        overlay.StartUp(OverlayButtons, IconsOverlay.IconsMode.LOBBY);
        _gamestateChanges = signalBus.Subscribe<OnGamestateChangedSignal>(Refresh);
        _warChanges = war.SubscribeForChanges(ShowState); // it goes on without him
        lobbyHexMap.UpdateState();
        await Task.WhenAll(
            rootSceneHelper.SetupDefault(lobbyHexMap, false, BottomBar.Button.LOBBY, true, true,
                CurrencyType.COIN, CurrencyType.PVP_TICKET, CurrencyType.GOLD, CurrencyType.DEFAULT_ENERGY),
            rootPanel.DefaultOverlay.ShowOverlay(overlay));
        lessons.Begin(this);
        Refresh();
        crmService.RefreshPromotions();
        backButtonManager.Reset();
        backButtonManager.SetActiveFeature(ApplicationFeatures.LOBBY, parameters);
        sideBar.SetPossibleNotifications(NotificationSideBar.OnMaps);
        windowNotifications.AllowedNotification = WindowNotificationsManager.AtHome;
        lessons.Changed += HearLessons;
        HearLessons();
    }

    /// <summary>While one runs, nothing else asks for the player's attention. All of it comes afterwards.</summary>
    void HearLessons()
    {
        if (lessons.Current == null) codes.Enable();
        else codes.Disable();
        ShowState();
    }

    public override Task Restart(object? parameters)
    {
        Refresh();
        lobbyHexMap.SelectNextTileWithNotification();
        return Task.CompletedTask;
    }

    public override async Task TearDown()
    {
        lessons.Changed -= HearLessons;
        codes.Disable();
        lessons.End();
        sideBar.RestoreDefaultPossibleNotifications();
        windowNotifications.AllowedNotification = [];
        _gamestateChanges?.Dispose();
        _warChanges?.Dispose();
        overlay.TearDown();
        await rootPanel.DefaultOverlay.HideOverlay(overlay);
    }

    void Refresh()
    {
        lessons.Update();
        ShowState();
        topBar.Source = bottomBar.Source = LobbyHexMap.Place;
        bottomBar.HighlightButton(BottomBar.Button.LOBBY);
    }

    void ShowState()
    {
        lobbyHexMap.UpdateState();
        overlay.UpdateState(IconsOverlay.IconsMode.LOBBY);
    }
}
