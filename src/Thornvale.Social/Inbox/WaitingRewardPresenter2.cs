namespace Thornvale.Social.Inbox;

/// <summary>One reward: what it is, where it comes from, and how long it waits.</summary>
public sealed class WaitingRewardPresenter2 : Component
{
    const int Day = 86400;

    [SceneField] ItemIcon _prizeIcon = null!;
    [SceneField] LocalizableText _name = null!, _titleText = null!, _daysLeftText = null!;
    [SceneField] Image _badgeImage = null!;
    [SceneField] Sprite _greenBadgeSprite = null!, _redBadgeSprite = null!;
    [SceneField] DotNotificationComponent _notificationDot = null!;
    [SceneField] ActionButton _collectButton = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] Gamestate _gamestate = null!;
    [Inject] GameConfig _config = null!;
    WaitingReward? _reward;
    InboxRewards? _inbox;

    protected override void Awake()
    {
        _prizeIcon.Clicked = () => _inbox!.RewardTooltip(_reward!.Item);
        _collectButton.Subscribe(() => _inbox!.CollectReward(_reward!));
    }

    public void Show(WaitingReward reward, InboxRewards inbox)
    {
        (_reward, _inbox) = (reward, inbox);
        _prizeIcon.Setup(reward.Item);
        _name.IDS = _config.GameItemsConfig.GetCategory(reward.Item.Name) == GameItemCategory.HERO
            ? LocalizationHelper.CreatureName(reward.Item.Name) : LocalizationHelper.GameItemName(reward.Item.Name);
        _badgeImage.Sprite = reward.Type == WaitingRewardType.FULL_STORAGE ? _redBadgeSprite : _greenBadgeSprite;
        _titleText.SetIdsWithParams(Title(reward), [Text.Escape(reward.Source)]);
        _notificationDot.Setup(_gamestate.NotificationCollection.CheckNotification<InboxNotificationDetails>(news => news.MessageId == $"{reward.Id}"));
        ShowTime(_clock.CurrentServerTime);
    }

    public void ShowTime(long now)
    {
        var left = _reward!.ValidTimestamp - now;
        _daysLeftText.SetParameters([left > Day ? _texts.FormatAsDaysTimeout(left) : _texts.FormatAsTimer(Math.Max(0, left), 3)]);
    }

    static string Title(WaitingReward reward) => (reward.Type, reward.Source) switch
    {
        (WaitingRewardType.PLAYER_GIFT, "") => "inbox.gift_from_player_anonymous.description",
        (WaitingRewardType.PLAYER_GIFT, _) => "inbox.gift_from_player.description",
        (WaitingRewardType.GUILD_OFFER, "") => "inbox.guild_offer_anonymous.description",
        (WaitingRewardType.GUILD_OFFER, _) => "inbox.guild_offer.description",
        var (type, _) => $"inbox_screen.{type.ToString().ToLowerInvariant()}",
    };
}
