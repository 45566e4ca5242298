using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Kit;
using Thornvale.Core.Model.Config;
using Field = Thornvale.Core.Model.Config.LobbyMapTileConfig.FieldType;

namespace Thornvale.Maps.Lobby;

/// <summary>A tile of the lobby: its ground and what stands on it, its name, and a lock while it is closed.</summary>
public sealed class LobbyTileComponent : Component
{
    const float PressDepth = 15, PressTime = .1f;

    [SceneField] RectTransform _hexOffset = null!;
    [SceneField] Button _button = null!;
    [SceneField] Image _baseImage = null!, _veil = null!, _detail = null!, _lock = null!;
    [SceneField] Plaque _label = null!;
    [SceneField] SceneObject _dot = null!;
    [Inject] IAssets _assets = null!;
    LobbyMapTileConfig _config = null!;
    bool _unlocking;

    public Field FieldType => _config.Type;
    public SceneObject ObjectToHighlight => Object;

    public void Setup(LobbyMapTileConfig config, LobbyHexMap lobby)
    {
        _config = config;
        Object.Name = config.Name;
        _baseImage.SetSprite(_assets.Get<Sprite>(config.Sprite));
        _veil.SetSprite(_baseImage.Sprite);
        _baseImage.Rect.Scale = _veil.Rect.Scale = new(config.FlipX ? -1 : 1, 1);
        var detail = config.Details.FirstOrDefault();
        _detail.SetSprite(detail == null ? null : _assets.Get<Sprite>(detail.Sprite));
        _label.LabelIds = LocalizationHelper.GetLobbyLabel(config.Type);
        _button.Subscribe(() => Click(lobby));
        Refresh(lobby.GetButtonState(config.Type)!);
    }

    public void Refresh(LobbyHexMapHexButtonState state)
    {
        _label.Object.SetActive(!_config.HideOverlays && !state.HideLabel);
        _dot.SetActive(state.Notification);
        if (!_unlocking) ShowUnlocked(state.Unlocked || _config.HideOverlays);
    }

    void ShowUnlocked(bool unlocked)
    {
        _lock.Object.SetActive(!unlocked);
        _lock.Alpha = 1;
        _veil.Object.SetActive(!unlocked);
        _detail.Grey = _label.Off = !unlocked;
    }

    /// <summary>It gives way under the finger, and then something happens.</summary>
    async Task Click(LobbyHexMap lobby)
    {
        _hexOffset.KillTweens();
        _hexOffset.AnchoredPosition = default;
        await _hexOffset.MoveYTo(-PressDepth, PressTime).Loops(2, LoopKind.Yoyo).Wait(Lifetime);
        await lobby.HexClicked(_config.Type);
    }

    /// <summary>The lock springs off and colour returns. What changes meanwhile is shown afterwards.</summary>
    public async Task UnlockAnimation(LobbyHexMapHexButtonState state)
    {
        if (_unlocking || _config.HideOverlays) return;
        _unlocking = true;
        try
        {
            ShowUnlocked(false);
            await new Sequence()
                .Insert(.7f, _lock.FadeTo(0, .6f)).Insert(.7f, _lock.Rect.PunchScale(.4f, .6f))
                .Insert(.9f, () => ShowUnlocked(true)).Insert(.9f, _detail.Rect.PunchScale(.15f, .8f, 3))
                .Wait(Lifetime);
        }
        finally
        {
            _unlocking = false;
            Refresh(state);
        }
    }
}
