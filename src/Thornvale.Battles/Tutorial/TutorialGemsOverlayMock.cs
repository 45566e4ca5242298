namespace Thornvale.Battles.Tutorial;

/// <summary>For the gallery: the swaps of all lessons, one after the other, on a painted board, and the other pointers.</summary>
public sealed class TutorialGemsOverlayMock : Component
{
    const float SecondsForEach = 5;
    [SceneField] SceneObject _board = null!;
    [SceneField] Sprite[] _tiles = null!;
    [SceneField] Text _key = null!;
    [SceneField] RectTransform _button = null!;
    [SceneField] TutorialGemsOverlay _gemsOverlay = null!;
    [SceneField] TutorialPointers _pointers = null!;

    protected override void Awake() => ShowAll().Forget();

    async Task ShowAll()
    {
        await Game.Loop.NextFrame(Lifetime); // the pointers awake after this
        TutorialArrowHelper.ShowArrow(_pointers.WidgetOverlay, _key.Rect, new(0, -120), rotation: 90);
        TutorialHandPointerHelper.ShowHand(_pointers.WidgetOverlay, _button);
        while (!Lifetime.IsCancellationRequested)
        {
            foreach (var (key, swap) in TutorialSwap.All)
            {
                _key.Value = key;
                Paint(swap);
                _gemsOverlay.Show(_board.Rect, swap.Tiles, .6f);
                TutorialHandPointerHelper.ShowHandDrag(_pointers.WidgetOverlay, At(swap.From).Rect, At(swap.To).Rect, swap.HandRotation);
                await Game.Loop.Delay(SecondsForEach, Lifetime);
            }
        }
    }

    /// <summary>The tiles of the lesson match when the swap is made; no others do.</summary>
    void Paint(TutorialSwap swap)
    {
        for (var x = 0; x < GameBoard.GRID_WIDTH; x++)
        {
            for (var y = 0; y < GameBoard.GRID_HEIGHT; y++)
            {
                BoardCell cell = new(x, y);
                At(cell).Sprite = _tiles[cell != swap.To && swap.Tiles.Contains(cell) ? 0 : 1 + (x + 2 * y) % (_tiles.Length - 1)];
            }
        }
    }

    Image At(BoardCell cell) => _board.Children[cell.X + (GameBoard.GRID_HEIGHT - 1 - cell.Y) * GameBoard.GRID_WIDTH].Get<Image>()!;
}
