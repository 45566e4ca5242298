using Field = Thornvale.Core.Model.Config.HexMapTileConfig.FieldType;

namespace Thornvale.Maps.HexMaps;

/// <summary>A place on the map: its ground, what stands there, the stars won, and a lock while no way leads to it.</summary>
public sealed class HexTilePresenter2 : Component
{
    const float PressDepth = 15, PressTime = .1f, FadeTime = .5f, JumpTime = .8f;
    const int JumpSwings = 3;
    const string Chest = "map_chest";

    /// <summary>How a find hovers over its place, and flies away.</summary>
    const float HoverHeight = 14, HoverTime = .8f, FlyHeight = 150, FlyTime = 1;

    [SceneField] RectTransform _hexOffset = null!;
    [SceneField] Button _button = null!;
    [SceneField] ImageFromBundle2 _ground = null!;
    [SceneField] Image _closed = null!, _selected = null!, _detail = null!, _lock = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] Plaque _label = null!;
    [SceneField] Text _number = null!;
    [SceneField] ImageFromBundle2 _find = null!;
    [Inject] IAssets _assets = null!;
    [Inject] GameConfig _config = null!;
    [Inject] SoundsManager _sounds = null!;
    HexMapTileConfig _tile = null!;
    bool _isReachable;
    string? _item;
    Tween? _hover;

    public event Action? Clicked;

    /// <summary>What stands at a place; a chest from which somebody has taken the find stays open.</summary>
    public static string? PictureOf(HexMapTileConfig tile, bool isTaken) => tile.Details.FirstOrDefault()?.Sprite switch
    {
        Chest when isTaken => $"{Chest}_open",
        var other => other,
    };

    public static bool HasLabel(HexMapTileConfig tile) => tile.Type is Field.OpenRegion or Field.UnlockContent;

    public SceneObject TopLayer => _hexOffset.Object;

    protected override void Awake() => _button.Clicked += Click;

    public void Setup(HexMapTileConfig tile, HexMapState state, bool isActive)
    {
        _tile = tile;
        Object.Name = tile.Name;
        _ground.Setup(tile.Sprite);
        ShowDetail(isTaken: false);
        _label.Object.SetActive(HasLabel(tile));
        _label.LabelIds = HasLabel(tile) ? LocalizationHelper.HexMapTileContentName(tile.Name) : "";
        _lock.Object.SetActive(!_label.Object.Active && tile.Details.Any()); // it would hide the words, which are grey as well, and a mere road hides nothing
        _number.SetText(tile.Type == Field.Battle ? tile.ActionId.Split('.')[^1] : "");
        _item = _config.PickItemHexActionsConfig.GetActionConfig(tile.ActionId)?.GameItemName;
        var hidden = IsHidden(state);
        _closed.Alpha = _lock.Alpha = hidden ? 1 : 0;
        Refresh(state, isActive);
    }

    public void Refresh(HexMapState state, bool isActive)
    {
        var (hidden, stars) = (IsHidden(state), state.GetGradeCompletion(_tile.Name));
        _isReachable = !hidden && _tile.Type != Field.Impassable;
        _selected.Object.SetActive(isActive && _isReachable);
        _detail.Grey = _label.Off = hidden;
        _number.Alpha = hidden ? 0 : 1;
        if (!hidden && _closed.Alpha == 1)
        {
            _closed.FadeTo(0, FadeTime);
            _lock.FadeTo(0, FadeTime);
            Rect.PunchScale(.2f, JumpTime, JumpSwings);
        }
        _stars.Object.SetActive(_tile.Type == Field.Battle && stars >= 0);
        _stars.Count = Math.Max(0, stars);
        if (_item == null) return;
        if (stars > 0)
        {
            ShowDetail(isTaken: true);
            _detail.Alpha = .45f; // nothing is left there
        }
        if (stars < 0 && !hidden) ShowFind();
        else if (_hover != null) TakeFind();
    }

    void ShowDetail(bool isTaken) => _detail.SetSprite(PictureOf(_tile, isTaken) is { } picture ? _assets.Get<Sprite>(picture) : null);

    void ShowFind()
    {
        if (_hover != null) return;
        _find.Setup(AssetPaths.ItemIconSmall(_item!));
        _find.Object.SetActive(true);
        _hover = _find.Rect.MoveYTo(_find.Rect.AnchoredPosition.Y + HoverHeight, HoverTime).Ease(Eases.InOutQuad).Loops(-1, LoopKind.Yoyo);
    }

    /// <summary>The player has just come here.</summary>
    void TakeFind()
    {
        _hover!.Kill();
        _hover = null;
        new Sequence().Insert(0, _find.Rect.MoveYTo(_find.Rect.AnchoredPosition.Y + FlyHeight, FlyTime)).Insert(FlyTime / 2, _find.Image.FadeTo(0, FlyTime / 2));
        if (_item == "gold") _sounds.PlayGameplaySound(GameplaySound.GoldPickUp);
        if (_item == "coin") _sounds.PlayGameplaySound(GameplaySound.CoinPickUp);
    }

    bool IsHidden(HexMapState state) => state.GetStatus(_tile.Name) == HexMapState.FieldStatus.HIDDEN;

    void Click()
    {
        if (_isReachable)
        {
            _hexOffset.KillTweens();
            _hexOffset.AnchoredPosition = default;
            _hexOffset.MoveYTo(-PressDepth, PressTime).Loops(2, LoopKind.Yoyo);
        }
        Clicked?.Invoke();
    }
}
