using System.Numerics;

namespace Thornvale.Maps.HexMaps;

/// <summary>The field of a map: its tiles, the road between them, and the player who walks there.</summary>
public sealed class HexMapPresenter2 : Component
{
    const float ScrollTime = .6f, StepTime = .4f, HopTime = .3f, RoadTime = .6f, StepDistance = 20, BelowLabel = 16, BelowStars = 22;
    static readonly Vector2 FlagPlace = new(0, -14);

    [SceneField] ScrollView _scrollRect = null!;
    [SceneField] HexCollectionView _collectionView = null!;
    [SceneField] CanvasGroup _road = null!;
    [SceneField] HexMapFlagPresenter _flag = null!;
    [SceneField] TutorialHandPointer _hand = null!;
    [SceneField] Template _tile = null!, _floatingText = null!;
    [SceneField] Sprite _openStep = null!, _closedStep = null!;
    [Inject] GameConfig _config = null!;
    HexMapConfig? _map;
    HexMapState? _state;
    Tween? _walk;
    string _flagTarget = "";
    HexMapTileConfig? _hinted;

    public event Action<string>? HexClicked;

    public SceneObject Flag => _flag.Object;
    public HexTilePresenter2? GetTilePresenter(string name) => GetTile(name)?.Object.Get<HexTilePresenter2>();

    RectTransform? GetTile(string name) =>
        _map?.GetHexTileConfig(name) is { } tile ? _collectionView.GetItem(new(tile.Axial, tile.Name)) : null;

    /// <param name="inTutorial">A lesson leads over the map: the player can't scroll it.</param>
    public void Refresh(HexMapState state, string activeHex, string scrollToHex, bool inTutorial)
    {
        var isNew = _state?.Id != state.Id || _state.Difficulty != state.Difficulty;
        if (isNew) Clear();
        (_state, _map) = (state, _config.HexMapsConfig.GetHexMapConfig(state.Id)!);
        if (isNew) Layout();
        foreach (var (key, tile) in _collectionView.Items) tile.Object.Get<HexTilePresenter2>()!.Refresh(state, key.Name == activeHex);
        ShowRoad();
        var isHeld = isNew || inTutorial; // what the player can't scroll would stay where closed details have left it
        var target = isHeld && scrollToHex.Length == 0 ? state.LastHex : scrollToHex;
        if (isNew) BeginAt(target);
        else ScrollToTile(target);
        MoveFlagToHex(isNew || activeHex.Length == 0 ? state.LastHex : activeHex, animated: !isNew);
        _scrollRect.Enabled = !inTutorial;
    }

    /// <summary>Shows a hand there, or none.</summary>
    public void PointAt(HexMapTileConfig? tile)
    {
        if (tile == _hinted) return;
        _hinted = tile;
        _hand.SetVisible(false);
        if (tile == null) return;
        _hand.Setup(() => Place(tile));
        _hand.SetVisible(true);
    }

    public void Clear()
    {
        _walk?.Kill();
        PointAt(null);
        (_state, _flagTarget) = (null, "");
        _collectionView.Clear();
        foreach (var step in _road.Object.Children.ToArray()) step.Destroy();
        _flag.Object.SetActive(false);
    }

    void Layout()
    {
        _collectionView.Center = _map!.GetHexTileConfig(_state!.LastHex)?.Axial ?? default;
        var tiles = _map.Tiles.OrderBy(HexTilePresenter2.HasLabel); // in a row the last lie above their neighbours, and a long name reaches over those
        _collectionView.Refresh(tiles.Select(tile => new HexKey(tile.Axial, tile.Name)), key =>
        {
            var tile = _tile.Instantiate<HexTilePresenter2>(_collectionView.Object);
            tile.Setup(_map.GetHexTileConfig(key.Name)!, _state!, isActive: false);
            tile.Clicked += () => HexClicked?.Invoke(key.Name);
            return tile.Rect;
        });
        _road.Object.ToFront();
        _road.FadeTo(1, RoadTime).From(0).Delay(RoadTime); // the land rises first
        _flag.Object.ToFront();
        _flag.Object.SetActive(true);
        _hand.Object.ToFront();
        _flag.Land();
    }

    /// <summary>A few steps lead to each place, golden where the player may go. They leave names and stars free.</summary>
    void ShowRoad()
    {
        var next = 0;
        foreach (var (from, to) in HexPath.Road(_map!))
        {
            var (start, end) = (Place(from), Place(to));
            var isOpen = IsVisible(from) && IsVisible(to);
            var up = Vector2.Normalize(end.Y < start.Y ? start - end : end - start);
            var middle = (start + end) / 2;
            var steps = 3;
            if (up.Y > .1f)
            {
                var above = end.Y < start.Y ? from : to;
                if (HexTilePresenter2.HasLabel(above)) middle -= up * BelowLabel;
                else if (above.Type == HexMapTileConfig.FieldType.Battle) (middle, steps) = (middle - up * BelowStars, 2);
            }
            for (var step = 0; step < steps; step++)
            {
                var image = next < _road.Object.Children.Count ? _road.Object.Children[next].Get<Image>()! : AddStep();
                image.Sprite = isOpen ? _openStep : _closedStep;
                image.Rect.AnchoredPosition = middle + up * (step - (steps - 1) / 2f) * StepDistance;
                next++;
            }
        }

        bool IsVisible(HexMapTileConfig tile) => _state!.GetStatus(tile.Name) == HexMapState.FieldStatus.VISIBLE;
    }

    Image AddStep()
    {
        var step = new SceneObject("step", _road.Object);
        step.Rect.AnchorMin = step.Rect.AnchorMax = default;
        step.Rect.SetSize(new(18));
        return step.Add(new Image { Raycast = false });
    }

    Vector2 Place(HexMapTileConfig tile) => _collectionView.GetHexPosition(tile.Axial);

    /// <summary>Shows a place in the middle; but a map that is little wider than the screen is cut at both sides alike.</summary>
    void BeginAt(string name)
    {
        if (_map!.GetHexTileConfig(name) is not { } tile) return;
        var (place, view, edge) = (Place(tile), _scrollRect.Rect.Size, _collectionView.ItemWidth); // the tile itself still rises
        var room = Vector2.Max(Vector2.One, _collectionView.Rect.Size - view);
        var corner = place - view / 2;
        if (room.X < view.X / 2) corner.X = Math.Clamp(room.X / 2, place.X - view.X + edge, place.X - edge);
        _scrollRect.NormalizedPosition = Vector2.Clamp(corner / room, Vector2.Zero, Vector2.One);
    }

    void ScrollToTile(string name)
    {
        if (GetTile(name) is { } tile) _scrollRect.ScrollTo(tile, ScrollTime);
    }

    public void MoveFlagToHex(string name, bool animated)
    {
        if (name == _flagTarget || _map!.GetHexTileConfig(name) is not { } target) return;
        var from = _map.GetHexTileConfig(_flagTarget);
        _walk?.Kill();
        _flagTarget = name;
        var place = Place(target) + FlagPlace;
        if (!animated || from == null)
        {
            _flag.Rect.AnchoredPosition = place;
            return;
        }
        var path = HexPath.Find(_map, _state!, from, target);
        if (path.Count < 2)
        {
            _walk = _flag.Rect.MoveTo(place, HopTime);
            return;
        }
        var walk = new Sequence();
        foreach (var step in path.Skip(1)) walk.Append(_flag.Rect.MoveTo(Place(step) + FlagPlace, StepTime).Ease(Eases.Linear));
        _walk = walk;
        _flag.Walk(Place(target).X < Place(from).X, path.Count * StepTime);
    }

    /// <summary>Words that rise from a tile and fade.</summary>
    public void ShowFloatingText(string hexName, string words)
    {
        if (GetTile(hexName) is { } tile) _floatingText.Instantiate<FloatingTextPresenter>(_collectionView.Object).Show(words, tile.AnchoredPosition);
    }
}
