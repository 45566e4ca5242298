using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Services.Maps;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Services.Promotions.Videos;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;
using Field = Thornvale.Core.Model.Config.LobbyMapTileConfig.FieldType;

namespace Thornvale.Maps.Lobby;

/// <summary>The home of the player: a map whose tiles are the ways into the features. It knows which are open and which have news.</summary>
public sealed partial class LobbyHexMap(
    GameConfig config,
    Gamestate gamestate,
    InGameNotificationsService notifications,
    ActiveFeaturesService switches,
    DifficultyService difficulties,
    FirstCalls firstCalls,
    LobbyClicks clicks,
    RewardedVideoOfferHelper rewardedVideos) : SelectableModelBase, IChanges
{
    public const string Place = "Lobby";

    readonly Dictionary<Field, LobbyHexMapHexButtonState> _buttons = Enum.GetValues<Field>().Where(field => field != Field.SCROLLS)
        .ToDictionary(field => field, field => new LobbyHexMapHexButtonState { HideLabel = field == Field.EMPTY });

    /// <summary>What a new part of the game is behind, for those that the map announces.</summary>
    static readonly Dictionary<ContentType, Field> NewContents = new()
    {
        [ContentType.ARENA] = Field.OPEN_TRAINING,
        [ContentType.MARKET] = Field.OPEN_MARKET,
        [ContentType.DUNGEONS] = Field.OPEN_DUNGEON,
        [ContentType.PVP_INFO] = Field.OPEN_PVP,
        [ContentType.DRAGONS] = Field.OPEN_DRAGONS,
    };

    public event Action? OnChange;

    /// <summary>A part of the game has just opened, and its tiles show it.</summary>
    public event Action<Field>? OnUnlockHex;

    /// <summary>The player wants to see where something waits.</summary>
    public event Action? NextTileWithNotificationSelected;

    /// <summary>The vale reaches beyond the sides of the screen.</summary>
    public bool IsLobbyWideFeatureActive => switches.IsFeatureActive(Features.WIDE_LOBBY);

    /// <summary>A lesson keeps the lexicon, the library and the theatre closed.</summary>
    public bool LockAuxButtons { get; set; }
    /// <summary>A lesson wants no dots.</summary>
    public bool SuppressNotifications { get; set; }

    public LobbyMapConfig GetLobbyMapConfig() => config.LobbyMapConfig;
    public LobbyHexMapHexButtonState? GetButtonState(Field button) => _buttons.GetValueOrDefault(button);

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
        foreach (var (field, state) in _buttons)
            state.Notification = !SuppressNotifications && state.Unlocked && HasNews(field) && !firstCalls.IsQuiet(field == Field.OPEN_LEXICON ? FirstCalls.Place.LEXICON : FirstCalls.Place.OTHERS);
    }

    bool HasNews(Field field) => field switch
    {
        Field.OPEN_LEXICON => Waits<NewHeroNotificationDetails>(hero => hero.CreatureConfigId.Length > 0),
        Field.OPEN_TRAINING => Waits<ArenaTrainingNotificationDetails>(training => training.Type == NotificationType.TRAINING_COMPLETE),
        Field.OPEN_MARKET => Waits<InGameNotificationDetails>(news => MarketKind.All.Any(market => market.News == news.Type && market.CallsInLobby && market.IsOpen(switches))),
        Field.OPEN_THEATRE => rewardedVideos.CanShowDotNotification(Place),
        Field.OPEN_CAMPAIGN => Waits<StarRewardNotificationDetails>(stars => stars.Difficulty == difficulties.CurrentDificulty),
        Field.OPEN_FORGE => Waits<InGameNotificationDetails>(
            news => news.Type is NotificationType.RELIC_SHARD or NotificationType.SKILLBOOK_SHARD or NotificationType.ASCENSION_FOOD_SHARD),
        _ => false,
    };

    bool Waits<T>(Predicate<T> which) where T : InGameNotificationDetails => gamestate.NotificationCollection.CheckNotification(which);

    void ActiveContent()
    {
        foreach (var (field, state) in _buttons) state.Unlocked = IsUnlocked(field);
        _buttons[Field.OPEN_THEATRE].HasVideo = _buttons[Field.OPEN_THEATRE].Unlocked && rewardedVideos.IsAvailableForPlace(Place);
        if (OnUnlockHex == null) return; // it waits until the player looks
        foreach (var (_, news) in gamestate.NotificationCollection.GetNotifications<NewContentNotificationDetails>().Where(news => IsOpen(news.Value)))
            OnUnlockHex(NewContents[news.ContentType]);
        notifications.ClearNotification<NewContentNotificationDetails>(IsOpen);

        bool IsOpen(NewContentNotificationDetails news) => NewContents.TryGetValue(news.ContentType, out var field) && _buttons[field].Unlocked;
    }

    /// <summary>A feature that the game does not have yet stays closed, whatever the player has reached.</summary>
    bool IsUnlocked(Field field) => field switch
    {
        Field.EMPTY or Field.OPEN_CAMPAIGN => true,
        Field.OPEN_MINI_PORTAL => false,
        Field.OPEN_GUILD => clicks.IsOpen(field) && gamestate.ClanId.Length > 0,
        Field.OPEN_CHALLENGES => switches.IsFeatureActive(Features.CHALLENGES) && clicks.IsOpen(field),
        Field.OPEN_FORGE => switches.IsFeatureActive(Features.FORGE) && clicks.IsOpen(field),
        Field.OPEN_THEATRE => !LockAuxButtons,
        Field.OPEN_LEXICON or Field.OPEN_LIBRARY => !LockAuxButtons && clicks.IsOpen(field),
        _ => clicks.IsOpen(field),
    };

    public Task HexClicked(Field button) =>
        GetButtonState(button) is { Clickable: true } state ? clicks.HexClicked(button, state.Unlocked) : Task.CompletedTask;
}
