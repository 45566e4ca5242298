using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Services.Maps;
using Thornvale.Maps.HexMaps.Lessons;

namespace Thornvale.Maps.HexMaps;

/// <summary>Shows a region's map, and hands its battles to the battle modes.</summary>
public sealed class HexScene : NavigationElementBase
{
    readonly HexSceneTopView _topView;
    readonly HexMapService _hexMapService;
    readonly RootSceneHelper _rootSceneHelper;
    readonly ApplicationNavigation _navigation;
    readonly SoundsManager _sounds;
    readonly SettingsStore _settings;
    readonly WindowStack _windowStack;
    readonly InGameNotificationsService _notifications;
    readonly NotificationSideBar _sideBar;
    readonly WindowNotificationsManager _windowNotifications;
    readonly HexMapHandlers _lessons;

    public HexScene(HexSceneTopView topView, HexMapService hexMapService, RootSceneHelper rootSceneHelper, ApplicationNavigation navigation,
        SoundsManager sounds, SettingsStore settings, WindowStack windowStack, InGameNotificationsService notifications,
        NotificationSideBar sideBar, WindowNotificationsManager windowNotifications, HexMapHandlers lessons)
    {
        (_topView, _hexMapService, _rootSceneHelper, _navigation) = (topView, hexMapService, rootSceneHelper, navigation);
        (_sounds, _settings, _windowStack, _notifications, _sideBar) = (sounds, settings, windowStack, notifications, sideBar);
        (_windowNotifications, _lessons) = (windowNotifications, lessons);
        topView.HexMapPanel.HexClicked = hexName => lessons.HexClicked(Map.HexMapState!.Id, hexName);
        topView.HexMapPanel.StartBattle = topView.GrindPanel.StartBattle = StartBattle;
        lessons.Changed += () =>
        {
            if (lessons.Current == null) topView.LessonOver();
        };
    }

    public HexMapPanel Map => _topView.HexMapPanel;

    public override Task StartUp(object? parameters)
    {
        var region = (HexSceneParameters)parameters!;
        _sideBar.SetPossibleNotifications(NotificationSideBar.OnMaps);
        _windowNotifications.AllowedNotification = WindowNotificationsManager.OnRegions;
        _sounds.PlayMusic(_hexMapService.HexMapConfig(region.MapId)?.MapType == MapType.DUNGEON ? Music.Rifts : Music.Menu);
        return Setup(region);
    }

    public override Task Restart(object? parameters) => Setup((HexSceneParameters)parameters!);

    public override Task TearDown()
    {
        _lessons.End();
        _sideBar.RestoreDefaultPossibleNotifications();
        _windowNotifications.AllowedNotification = [];
        _notifications.ClearNotification<NewTimeRecordNotificationDetails>();
        return Task.CompletedTask;
    }

    async Task Setup(HexSceneParameters region)
    {
        Map.StarsRewardsPanel.IsWanted = region.PointsAtChest;
        try
        {
            await _topView.Initialize(region, ViewOf(region));
        }
        catch (HexMapUnavailableException unavailable)
        {
            Leave(unavailable.Error).Forget();
            return;
        }
        await _rootSceneHelper.SetupDefault(_topView, showBack: true, BottomBar.Button.NONE, showTopBar: true, isPlusVisible: true,
            CurrencyType.COIN, CurrencyType.PVP_TICKET, CurrencyType.GOLD, CurrencyType.DEFAULT_ENERGY);
        _lessons.Begin(this); // whoever was on the screen before has taken his words back
    }

    /// <summary>The server doesn't let the player in.</summary>
    async Task Leave(ErrorData error)
    {
        await WindowsHelper.PushErrorWindow(_windowStack, error);
        await _navigation.GoBackAsync();
    }

    HexSceneTopView.ViewType ViewOf(HexSceneParameters region) => region.ViewType switch
    {
        HexSceneParameters.Mode.MAP => HexSceneTopView.ViewType.MAP,
        HexSceneParameters.Mode.GRIND => HexSceneTopView.ViewType.GRIND,
        _ => (HexSceneTopView.ViewType)_settings.GetInt(HexMapService.ViewSetting(region.HexMapKey), 0),
    };

    void StartBattle(HexMapConfig map, HexMapTileConfig tile, HexMapState state)
    {
        if (_lessons.Current?.StartBattle(map.Id, state.Difficulty, tile.Name) == true) return;
        var won = state.GetTileState(tile.Name);
        var battle = new HexBattleParameters
        {
            HexMapId = map.Id,
            HexTileName = tile.Name,
            MapDifficulty = state.Difficulty,
            CurrentBestTime = won?.SavedTime ?? 0,
            FirstGame = won?.GradeCompletion == -1,
            Stars = won?.GradeCompletion ?? 0,
            EnemyHealth = won?.EnemyHealth ?? 1,
        };
        if (map.MapType == MapType.DUNGEON) _navigation.StartDungeonBattle(battle);
        else _navigation.StartCampaignBattle(battle);
    }
}
