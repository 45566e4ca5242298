using Thornvale.Client.Services.SupportMail;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.App;

public enum AppearanceType { TOWER, COME_BACK, SMTH_WRONG, NO_INTERNET, ELSEWHERE, HOST_AWAY, DISK_FULL, DAMAGED }

/// <summary>What is said and shown for one kind of trouble.</summary>
public sealed class DisconnectedAppearance
{
    public AppearanceType Type { get; set; }
    public Sprite? Image { get; set; }
    [TextKey] public string TitleIds { get; set; } = "";
    [TextKey] public string MessageIds { get; set; } = "";
}

/// <summary>The window of all screens that are sorry: what has happened, and the way on.</summary>
public sealed class DisconnectedView : Component
{
    [SceneField] WindowFrame _frame = null!;
    [SceneField] Image _image = null!;
    [SceneField] LocalizableText _message = null!;
    [SceneField] Text _error = null!;
    [SceneField] ActionButton _reconnect = null!, _writeUs = null!;
    [SceneField] SceneObject _loadingDots = null!;
    [SceneField] List<DisconnectedAppearance> _appearances = null!;
    [Inject] SendEmailService _mail = null!;
    [Inject] ClientOptions _options = null!;
    string _shownError = "";

    public ActionButton ReconnectButton => _reconnect;

    protected override void Awake() => _writeUs.Subscribe(() => _mail.SendEmail(_shownError));

    /// <param name="error">For those who ask for help.</param>
    /// <param name="reconnecting">The buttons wait for the outcome.</param>
    public void Show(AppearanceType type, string error = "", bool reconnecting = false)
    {
        if (type is AppearanceType.TOWER or AppearanceType.COME_BACK or AppearanceType.NO_INTERNET && _options.HostWorld() != null) type = AppearanceType.HOST_AWAY;
        var appearance = _appearances.Find(appearance => appearance.Type == type)!;
        _frame.TitleIds = appearance.TitleIds;
        _image.Sprite = appearance.Image;
        _message.IDS = appearance.MessageIds;
        _error.Value = Text.Escape(_shownError = error);
        _reconnect.Object.SetActive(!reconnecting);
        _writeUs.Object.SetActive(!reconnecting && Support.EMAIL != "");
        _loadingDots.SetActive(reconnecting);
    }
}
