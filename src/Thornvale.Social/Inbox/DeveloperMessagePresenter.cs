namespace Thornvale.Social.Inbox;

/// <summary>One letter: its picture, its title, and whether it was read.</summary>
public sealed class DeveloperMessagePresenter : Component
{
    [SceneField] Button _button = null!;
    [SceneField] ImageFromUrl _banner = null!;
    [SceneField] SceneObject _graphic = null!, _presentLabel = null!;
    [SceneField] Text _date = null!, _title = null!;
    [SceneField] Image _background = null!;
    [SceneField] Sprite _read = null!, _notRead = null!;
    [SceneField] DotNotificationComponent _notification = null!;
    [Inject] LocalizationManager _texts = null!;
    InboxMessage? _message;
    InboxMessages? _inbox;
    string _shownBanner = "";

    protected override void Awake() => _button.Subscribe(() => _inbox!.OpenMessage(_message!));

    public void Show(InboxMessage message, InboxMessages inbox)
    {
        (_message, _inbox) = (message, inbox);
        (_title.Value, _date.Value) = (_texts.GetTextOrWords(message.Title), _texts.FormatAsPrettyDate(message.CreatedTimestamp));
        _background.Sprite = message.IsRead ? _read : _notRead;
        _presentLabel.SetActive(message.HoldsPresent);
        _notification.Setup(!message.IsRead);
        _graphic.SetActive(message.BannerUrl.Length == 0);
        if (message.BannerUrl == _shownBanner) return;
        _shownBanner = message.BannerUrl;
        _banner.SetupOrDisable(message.BannerUrl);
    }
}
