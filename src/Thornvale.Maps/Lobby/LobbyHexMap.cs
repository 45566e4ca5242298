using Thornvale.Client.Services.Promotions.Videos;

namespace Thornvale.Maps.Lobby;

/// <summary>The home of the player: a map whose tiles are the ways into the features. It knows which are open and which have news.</summary>
public sealed partial class LobbyHexMap(
    GameConfig config,
    Gamestate gamestate,
    InGameNotificationsService notifications,
    ActiveFeaturesService switches,
    FeatureGuide guide,
    RedDots redDots,
    ApplicationFeaturesMap features,
    LobbyClicks clicks,
    RewardedVideoOfferHelper rewardedVideos) : SelectableModelBase, IChanges
{
    public const string Place = "Lobby";

    readonly Dictionary<LobbyTile, LobbyHexMapHexButtonState> _buttons = features.Tiles.ToDictionary(tile => tile, _ => new LobbyHexMapHexButtonState());

    public event Action? OnChange;

    /// <summary>A part of the game has just opened, and its tiles show it.</summary>
    public event Action<LobbyTile>? OnUnlockHex;

    /// <summary>The player wants to see where something waits.</summary>
    public event Action? NextTileWithNotificationSelected;

    /// <summary>The vale reaches beyond the sides of the screen.</summary>
    public bool IsLobbyWideFeatureActive => switches.IsFeatureActive(Features.WIDE_LOBBY);

    /// <summary>A lesson keeps the lexicon, the library and the theatre closed.</summary>
    public bool LockAuxButtons { get; set; }
    /// <summary>A lesson wants no dots.</summary>
    public bool SuppressNotifications { get; set; }

    public LobbyMapConfig GetLobbyMapConfig() => config.LobbyMapConfig;
    public LobbyHexMapHexButtonState GetButtonState(LobbyTile tile) => _buttons[tile];

    /// <returns>Nothing for scenery.</returns>
    public LobbyTile? FindTile(string type) => features.Tiles.FirstOrDefault(tile => tile.Type == type);

    public void SelectNextTileWithNotification() => NextTileWithNotificationSelected?.Invoke();

    public override void Selected()
    {
        var videos = rewardedVideos.GetAdAvailabilityTracker(Place);
        videos.AvailabilityChanged += UpdateState;
        DisposeOnDeselect(new GenericDisposable(() => videos.AvailabilityChanged -= UpdateState));
    }

    void UpdateState(bool available) => UpdateState();

    public void UpdateState()
    {
        ActiveContent();
        ActiveNotification();
        OnChange?.Invoke();
    }

    void ActiveNotification()
    {
        foreach (var (tile, state) in _buttons) state.Notification = !SuppressNotifications && state.Unlocked && redDots.IsOn(tile.Way);
    }

    void ActiveContent()
    {
        foreach (var (tile, state) in _buttons)
        {
            state.Unlocked = IsUnlocked(tile);
            state.HasVideo = tile.Way == LobbyModule.Theatre && state.Unlocked && rewardedVideos.IsAvailableForPlace(Place);
        }
        if (OnUnlockHex == null) return; // it waits until the player looks
        foreach (var (_, news) in gamestate.NotificationCollection.GetNotifications<NewContentNotificationDetails>())
            if (FindOpened(news) is { } opened) OnUnlockHex(opened);
        notifications.ClearNotification<NewContentNotificationDetails>(news => FindOpened(news) != null);

        LobbyTile? FindOpened(NewContentNotificationDetails news) =>
            _buttons.FirstOrDefault(button => button.Key.ShowsOpening && button.Key.Way.Content == news.ContentType && button.Value.Unlocked).Key;
    }

    bool IsUnlocked(LobbyTile tile) =>
        guide.IsOpen(tile.Way) && !(LockAuxButtons && tile.OpensAfterLesson) && (tile.Way != Destinations.GuildWars || gamestate.ClanId.Length > 0);

    public Task HexClicked(LobbyTile tile) => clicks.HexClicked(tile, GetButtonState(tile).Unlocked);
}
