using System.Numerics;

namespace Thornvale.Maps.Lobby;

/// <summary>The vale in the middle of the window.</summary>
public class LobbyHexMapPresenter : PanelBase<LobbyHexMap>, IUpdate
{
    const float StaggerTime = .3f;

    /// <summary>When the land has risen.</summary>
    const float ShoreDelay = .7f, ShoreTime = .5f;

    [SceneField] ScrollView _scrollRect = null!;
    [SceneField] HexCollectionView _collectionView = null!;
    [SceneField] Template _tile = null!, _foam = null!;
    /// <summary>The light water around the land, below all of it.</summary>
    [SceneField] CanvasGroup _shore = null!;
    /// <summary>What stands in the middle of the screen, and how far below the central tile that is.</summary>
    [SceneField] RectTransform _rest = null!;
    [SceneField] float _restBelowCenter = 0;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    Vector2 _size;

    protected ScrollView ScrollRect => _scrollRect;
    protected IEnumerable<LobbyTileComponent> Tiles => _collectionView.Items.Values.Select(item => item.Object.Get<LobbyTileComponent>()!);

    protected override void BindModel()
    {
        var config = Model.GetLobbyMapConfig();
        Model.OnUnlockHex += UnlockHex;
        Model.OnTutorialUnlockButtons = TutorialUnlockButtons;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            Model.OnUnlockHex -= UnlockHex;
            Model.OnTutorialUnlockButtons = null;
        }));
        _collectionView.Center = config.GetHexTileConfig(config.CenterHexName)?.Axial ?? default;
        Follow(Model, Refresh);
        _ = _shore.FadeTo(1, ShoreTime).From(0).Delay(ShoreDelay);
        _size = default;
    }

    protected override void UnbindModel()
    {
        _collectionView.Clear();
        foreach (var foam in _shore.Object.Children.ToArray()) foam.Destroy();
    }

    /// <summary>In a window of another size the middle is elsewhere.</summary>
    public void Update(float dt)
    {
        if (_size == _scrollRect.Rect.Size) return;
        _size = _scrollRect.Rect.Size;
        Model.IsWhollyInSight = _collectionView.Rect.Size.X - _size.X < _collectionView.ItemWidth / 2;
        ScrollToCenter(0);
    }

    protected void ScrollToCenter(float seconds)
    {
        _rest.AnchoredPosition = _collectionView.GetHexPosition(_collectionView.Center) - new Vector2(0, _restBelowCenter);
        _scrollRect.ScrollTo(_rest, seconds);
    }

    /// <summary>Whether the middle of a tile is in sight when the map rests.</summary>
    protected bool ShownAtRest(RectTransform tile)
    {
        var away = Vector2.Abs(tile.AnchoredPosition - _rest.AnchoredPosition) * 2;
        return away.X < _scrollRect.Rect.Size.X && away.Y < _scrollRect.Rect.Size.Y;
    }

    void Refresh()
    {
        var config = Model.GetLobbyMapConfig();
        _collectionView.Refresh(config.Tiles.Select(tile => new HexKey(tile.Axial, tile.Name)), key =>
        {
            var tile = _tile.Instantiate<LobbyTileComponent>(_collectionView.Object);
            tile.Setup(config.GetHexTileConfig(key.Name)!, Model);
            _foam.Instantiate(_shore.Object).Rect.AnchoredPosition = _collectionView.GetHexPosition(key.Coords);
            return tile.Rect;
        });
        _shore.Object.SiblingIndex = 0;
        foreach (var tile in Tiles)
        {
            var state = tile.State;
            tile.Refresh();
            _objectHighlighter.SetHighlight(tile.ObjectToHighlight, state.Highlighted, state.TutorialClickable);
            if (state.TutorialClickable && tile.Config.ParentTile.Length == 0)
                TutorialHandPointerHelper.ShowHand(_widgetOverlay, tile.Rect, TutorialHandPointerHelper.TOP_TO_DOWN);
        }
        _scrollRect.Enabled = !Model.IsTutorialEnabled; // a lesson itself may still move the vale
    }

    void UnlockHex(LobbyTile opened)
    {
        foreach (var tile in Tiles.Where(tile => tile.Tile == opened)) tile.UnlockAnimation().Forget();
    }

    /// <summary>One after the other.</summary>
    protected virtual async Task TutorialUnlockButtons()
    {
        var unlocking = new List<Task>();
        foreach (var tile in Tiles.Where(tile => tile.Tile is { OpensAfterLesson: true }))
        {
            await Game.Loop.Delay(StaggerTime, Lifetime);
            unlocking.Add(tile.UnlockAnimation());
        }
        await Task.WhenAll(unlocking);
    }
}
