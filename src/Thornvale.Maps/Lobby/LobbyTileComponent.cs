using System.Numerics;

namespace Thornvale.Maps.Lobby;

/// <summary>A tile of the lobby: its ground and what stands on it, its name, and a lock while it is closed.</summary>
public sealed class LobbyTileComponent : Component
{
    const float PressDepth = 15, PressTime = .1f, WidgetHeight = 40;

    [SceneField] RectTransform _hexOffset = null!;
    [SceneField] Button _button = null!;
    [SceneField] Image _baseImage = null!, _veil = null!, _detail = null!, _lock = null!, _arrow = null!;
    [SceneField] Plaque _label = null!;
    [SceneField] SceneObject _dot = null!, _scenery = null!, _video = null!;
    [SceneField] Template _mill = null!, _lighthouse = null!;
    [Inject] IAssets _assets = null!;
    [Inject] Templates _templates = null!;
    LobbyMapTileConfig _config = null!;
    bool _unlocking;

    public LobbyMapTileConfig Config => _config;

    /// <summary>Nothing for scenery.</summary>
    public LobbyTile? Tile { get; private set; }
    public LobbyHexMapHexButtonState State { get; private set; } = new();
    public SceneObject ObjectToHighlight => Object;

    public void Setup(LobbyMapTileConfig config, LobbyHexMap lobby)
    {
        (_config, Tile) = (config, lobby.FindTile(config.Type));
        if (Tile != null) State = lobby.GetButtonState(Tile);
        else if (config.Type.Length > 0) Game.Log.Warn($"No feature brings the lobby's tile {config.Type}, so it is only scenery");
        Object.Name = config.Name;
        _baseImage.SetSprite(_assets.Get<Sprite>(config.Sprite));
        _veil.SetSprite(_baseImage.Sprite);
        _baseImage.Rect.Scale = _veil.Rect.Scale = new(config.FlipX ? -1 : 1, 1);
        var moving = config.Sprite switch { "lobby_mill" => _mill, "lobby_lighthouse" => _lighthouse, _ => null };
        moving?.Instantiate(_scenery);
        var detail = config.Details.FirstOrDefault();
        _detail.SetSprite(detail == null ? null : _assets.Get<Sprite>(detail.Sprite));
        _label.LabelIds = Tile?.Label ?? "";
        if (Tile is { Widget.Length: > 0 } && !config.HideOverlays)
        {
            _templates.Get(Tile.Widget).Instantiate(_hexOffset.Object);
            _dot.Rect.AnchoredPosition -= new Vector2(0, WidgetHeight); // it would cover the dot
        }
        _button.Subscribe(() => Click(lobby));
        Refresh();
    }

    public void Refresh()
    {
        _label.Object.SetActive(!_config.HideOverlays);
        _dot.SetActive(State.Notification && !_config.HideOverlays);
        _video.SetActive(State.HasVideo && !_config.HideOverlays);
        _arrow.Object.SetActive(State.Highlighted && !State.TutorialClickable && !_config.HideOverlays);
        if (!_unlocking) ShowUnlocked(State.Unlocked || _config.HideOverlays);
    }

    void ShowUnlocked(bool unlocked)
    {
        _lock.Object.SetActive(!unlocked);
        _lock.Alpha = 1;
        _veil.Object.SetActive(!unlocked);
        _detail.Grey = _label.Off = !unlocked;
    }

    /// <summary>It gives way under the finger, with all tiles that belong to it, and then something happens.</summary>
    async Task Click(LobbyHexMap lobby)
    {
        var head = Head;
        var tiles = Object.Parent!.Children.Select(sibling => sibling.Get<LobbyTileComponent>());
        await Task.WhenAll(tiles.Where(tile => tile?.Head == head).Select(tile => tile!.Press()));
        if (Tile != null) await lobby.HexClicked(Tile);
    }

    /// <summary>The name of the tile that it is a part of.</summary>
    string Head => _config.ParentTile.Length > 0 ? _config.ParentTile : _config.Name;

    Task Press()
    {
        _hexOffset.KillTweens();
        _hexOffset.AnchoredPosition = default;
        return _hexOffset.MoveYTo(-PressDepth, PressTime).Loops(2, LoopKind.Yoyo).Wait(Lifetime);
    }

    /// <summary>The lock springs off and colour returns. What changes meanwhile is shown afterwards.</summary>
    public async Task UnlockAnimation()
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
            Refresh();
        }
    }
}
