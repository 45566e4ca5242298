using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Services.Maps;
using Thornvale.Maps.Dungeons;
using Thornvale.Maps.Overlay;
using Thornvale.Maps.Regions.Lessons;
using Button = Thornvale.Maps.Overlay.IconsOverlay.Button;

namespace Thornvale.Maps.Regions;

/// <summary>Shows the map of the campaign's regions, and keeps it up to date while it is on the screen.</summary>
public sealed class RegionMap(
    RegionMapPanel mapPanel,
    DungeonMapPanel dungeonMapPanel,
    RegionMapTopBar topBarOfMap,
    NewDifficulties newDifficulties,
    RegionMapHandlers lessons,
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
    Gamestate gamestate) : NavigationElementBase
{
    static readonly Button[] OverlayButtons = [Button.INBOX, Button.CALENDAR, Button.REFERRALS, Button.EVENT, Button.TITAN, Button.DUNGEON, Button.PVP];

    BattleType _mode = BattleType.HEX_MAP;
    IDisposable? _gamestateChanges;

    public override async Task StartUp(object? parameters)
    {
        var region = parameters as RegionMapParameters ?? new();
        (_mode, mapPanel.CenterOnRegion) = (region.Mode, region.CenterOnRegion);
        difficultyService.SetUnlock(gamestate.Commander.UnlockedDifficulties, reinitialize: true);
        overlay.StartUp(OverlayButtons, OverlayMode, () => SwitchMapMode().Forget());
        difficultyService.OnDifficultyChange += ShowOtherDifficulty;
        mapPanel.OnAnimationDone += OverrideBackButtonParameters;
        _gamestateChanges = signalBus.Subscribe<OnGamestateChangedSignal>(Refresh);
        lessons.Begin(this);
        Refresh();
        soundsManager.PlayMusic(_mode == BattleType.DUNGEON ? Music.Rifts : Music.Menu);
        await Task.WhenAll(
            rootSceneHelper.SetupDefault(Panel, showBack: true, BottomBar.Button.LOBBY, showTopBar: true, isPlusVisible: true,
                CurrencyType.COIN, CurrencyType.PVP_TICKET, CurrencyType.GOLD, CurrencyType.DEFAULT_ENERGY),
            rootPanel.DefaultOverlay.ShowOverlay(overlay), rootPanel.DefaultOverlay.ShowOverlay(topBarOfMap));
        backButtonManager.SetActiveFeature(ApplicationFeatures.REGION_MAP, parameters);
        sideBar.SetPossibleNotifications(NotificationSideBar.OnMaps);
        if (lessons.Current != null) return; // nothing comes between it and the player
        if (_mode == BattleType.HEX_MAP) newDifficulties.Announce().Forget();
        if (mapPanel.UnlockingInProgress) mapPanel.OnUnlocked += LetOffersIn; // a new region comes first
        else LetOffersIn();
    }

    void LetOffersIn()
    {
        mapPanel.OnUnlocked -= LetOffersIn;
        windowNotifications.AllowedNotification = WindowNotificationsManager.AtHome;
    }

    public override async Task TearDown()
    {
        lessons.End();
        sideBar.RestoreDefaultPossibleNotifications();
        mapPanel.OnUnlocked -= LetOffersIn;
        windowNotifications.AllowedNotification = [];
        difficultyService.OnDifficultyChange -= ShowOtherDifficulty;
        mapPanel.OnAnimationDone -= OverrideBackButtonParameters;
        _gamestateChanges?.Dispose();
        mapPanel.TearDown();
        overlay.TearDown();
        await Task.WhenAll(rootPanel.DefaultOverlay.HideOverlay(overlay), rootPanel.DefaultOverlay.HideOverlay(topBarOfMap));
    }

    public override async Task Restart(object? parameters)
    {
        if (parameters is RegionMapParameters region)
        {
            mapPanel.CenterOnRegion = region.CenterOnRegion;
            if (region.Mode != _mode) await SwitchMapMode();
            else mapPanel.HintUnlocking();
        }
        Refresh();
    }

    object Panel => _mode == BattleType.HEX_MAP ? mapPanel : dungeonMapPanel;
    IconsOverlay.IconsMode OverlayMode => _mode == BattleType.DUNGEON ? IconsOverlay.IconsMode.DUNGEON : IconsOverlay.IconsMode.CAMPAIGN;

    /// <summary>To the other map.</summary>
    Task SwitchMapMode()
    {
        _mode = _mode == BattleType.HEX_MAP ? BattleType.DUNGEON : BattleType.HEX_MAP;
        OverrideBackButtonParameters();
        Refresh();
        return rootPanel.DefaultPanel.SwitchTo(Panel);
    }

    /// <summary>What has opened in it opens now, or when the lesson says so.</summary>
    void ShowOtherDifficulty()
    {
        Refresh();
        if (lessons.Current == null) mapPanel.ExplicitUnlock();
    }

    void Refresh()
    {
        lessons.Update();
        mapPanel.Refresh();
        dungeonMapPanel.Refresh();
        overlay.UpdateState(OverlayMode);
        topBarOfMap.UpdateState(_mode);
        topBar.Source = bottomBar.Source = overlay.GetSource();
    }

    void OverrideBackButtonParameters() => backButtonManager.SetActiveFeature(ApplicationFeatures.REGION_MAP, new RegionMapParameters { Mode = _mode });
}
