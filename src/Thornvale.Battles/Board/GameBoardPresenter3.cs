using System.Numerics;
using Thornvale.Battles.Board.Tiles;

namespace Thornvale.Battles.Board;

/// <summary>The match board on the screen: it keeps a presenter for each cell and plays what the engine does to the board.</summary>
public sealed partial class GameBoardPresenter3 : Component
{
    const float TimeMove = .4f, TimeSwap = .2f, TimeRefused = .1f, TimeTrail = .35f;
    [SceneField] SceneObject _cellsParent = null!;
    [SceneField] CanvasGroup _canvasGroup = null!;
    [SceneField] Mask _gridMask = null!;
    [SceneField] ArrowsHintAnimationCreator _arrowsHint = null!;
    [Inject] Templates _templates = null!;
    [Inject] SoundsManager _soundsManager = null!;
    Pool<TilePresenter> _tiles = null!;
    Pool<GemTrail> _trails = null!;
    TilePresenter?[,] _tilePresenters = new TilePresenter?[0, 0];
    GameBoard? _board;
    ITurnRule2? _turnRule;
    InputHandler? _input;
    bool _inactiveAutoActions;

    Vector2 CellSize => _cellsParent.Rect.Size / new Vector2(GameBoard.GRID_WIDTH, GameBoard.GRID_HEIGHT);
    Vector2 CalculateLocalPosition(BoardCell cell) => new Vector2(cell.X + .5f, cell.Y + .5f) * CellSize;
    BoardCell CalculateCellPosition(Vector2 point) => new((int)MathF.Floor(point.X / CellSize.X), (int)MathF.Floor(point.Y / CellSize.Y));
    public RectTransform CellParent => _cellsParent.Rect;
    public TilePresenter? GetTilePresenter(BoardCell cell) => At(cell);
    TilePresenter? At(BoardCell cell) => ValidCell(cell) ? _tilePresenters[cell.X, cell.Y] : null;
    bool ValidCell(BoardCell cell) => cell.X >= 0 && cell.Y >= 0 && cell.X < _tilePresenters.GetLength(0) && cell.Y < _tilePresenters.GetLength(1);

    protected override void Awake() =>
        (_tiles, _trails) = (new(_templates.Get(nameof(TilePresenter)), Object), new(_templates.Get(nameof(GemTrail)), Object));

    public void Bind(GameBoard board, ITurnRule2 turnRule, InputHandler input)
    {
        (_board, _turnRule, _input) = (board, turnRule, input);
        input.OnChange += InputChanged;
    }

    public void CreateBoard(bool inactiveAutoActions)
    {
        _inactiveAutoActions = inactiveAutoActions;
        var grid = _board!.TileGrid;
        _tilePresenters = new TilePresenter?[grid.Width, grid.Height];
        foreach (var cell in Cells()) _tilePresenters[cell.X, cell.Y] = Spawn(grid.GetTile(cell.X, cell.Y), cell);
    }

    public void BeginTurn(bool inactiveAutoActions)
    {
        _inactiveAutoActions = inactiveAutoActions;
        foreach (var tile in _tilePresenters) tile?.SetDefaultState(inactiveAutoActions);
    }

    public void Dispose()
    {
        if (_input != null) _input.OnChange -= InputChanged;
        (_turnRule, _input) = (null, null);
        foreach (var tile in _tilePresenters) Despawn(tile);
        _tilePresenters = new TilePresenter?[0, 0];
    }

    IEnumerable<BoardCell> Cells()
    {
        for (var x = 0; x < _tilePresenters.GetLength(0); x++)
        {
            for (var y = 0; y < _tilePresenters.GetLength(1); y++) yield return new(x, y);
        }
    }

    TilePresenter? Spawn(ITile? tile, BoardCell place)
    {
        if (tile is null or EmptyTile) return null;
        var presenter = _tiles.Take(_cellsParent);
        presenter.OnSpawned(tile);
        presenter.SetDefaultState(_inactiveAutoActions);
        presenter.Rect.AnchoredPosition = CalculateLocalPosition(place);
        return presenter;
    }

    /// <summary>A developer has put another tile there.</summary>
    public void Redraw(BoardCell cell)
    {
        Despawn(At(cell));
        _tilePresenters[cell.X, cell.Y] = Spawn(_board!.TileGrid.GetTile(cell.X, cell.Y), cell);
    }

    void Despawn(TilePresenter? tile)
    {
        if (tile == null) return;
        tile.OnDespawned();
        _tiles.Return(tile);
    }

    /// <summary>The middle of a cell in the world.</summary>
    public Vector2 PositionOf(BoardCell cell) => _cellsParent.Rect.ToWorld(CalculateLocalPosition(cell));

    public void SetVisible(bool visible) => _canvasGroup.Alpha = visible ? 1 : 0;
    public Tween Fade(float targetValue, float duration) => _canvasGroup.FadeTo(targetValue, duration);

    public void ClearSelection()
    {
        _startedSwapClick = false;
        foreach (var tile in _tilePresenters) tile?.SetSelectionMode(false);
    }

    public Sequence SpawnAllTiles(Vector2 tileDelay, float scaleUpDuration, float scaleDownDuration)
    {
        var sequence = new Sequence();
        var (width, height) = (_tilePresenters.GetLength(0), _tilePresenters.GetLength(1));
        foreach (var cell in Cells())
        {
            if (At(cell) is not { } tile) continue;
            var at = tileDelay.X * Math.Abs(width / 2 - cell.X) + tileDelay.Y * (height - cell.Y);
            tile.Rect.Scale = default;
            sequence.Insert(at, tile.Rect.ScaleTo(1.2f, scaleUpDuration)).Insert(at + scaleUpDuration, tile.Rect.ScaleTo(1, scaleDownDuration));
        }
        return sequence;
    }

    /// <param name="force">From 0 for the smallest match to 1.</param>
    /// <param name="onBurst">Told the place in the world and the colour of each gem that bursts.</param>
    public Sequence AnimateCollect(TileGrid state, float force, Action<Vector2, TileColor>? onBurst)
    {
        var sequence = new Sequence();
        foreach (var cell in Cells().Where(cell => state.IsTileReadyToDestroy(cell.X, cell.Y)))
        {
            if (At(cell) is not { } tile) continue;
            var (place, color) = (PositionOf(cell), state.GetTile(cell.X, cell.Y)?.Color ?? TileColor.ANY);
            sequence.Insert(0, tile.AnimateCollect(force, () => onBurst?.Invoke(place, color)).OnEnd(() => Despawn(tile)));
        }
        return sequence;
    }

    public Sequence AnimateHighlight(TileGrid state)
    {
        foreach (var cell in Cells().Where(cell => state.IsTileActivated(cell.X, cell.Y))) At(cell)?.AnimateHighlight();
        return new Sequence().Interval(.1f);
    }

    public Sequence AnimateMoveAndSpawn(TileGrid state, TileGridChanges changes)
    {
        var seconds = changes.Reason == TileGridChanges.ChangeReason.SwapTiles ? TimeSwap : TimeMove;
        var old = _tilePresenters;
        _tilePresenters = new TilePresenter?[old.GetLength(0), old.GetLength(1)];
        _gridMask.Enabled = true;
        var sequence = new Sequence();
        foreach (var cell in Cells())
        {
            var place = cell;
            if (changes.GetChanges(cell.X, cell.Y) is { } change)
            {
                var from = change.Moved ? change.MoveFrom : cell;
                if (change.Spawned || !ValidCell(from))
                {
                    var tile = state.GetTile(cell.X, cell.Y);
                    _tilePresenters[cell.X, cell.Y] = Spawn(tile, from);
                    if (change.Spawned && At(cell) is { } spawned)
                    {
                        sequence.Insert(0, spawned.AnimateSpawn());
                        if (tile is BattleComboTile combo) PlayTrails(combo, spawned.Rect);
                    }
                }
                else Keep(from);
            }
            else Keep(cell);
            if (At(place) is not { } moved) continue;
            moved.Rect.KillTweens();
            moved.Rect.Scale = new(1);
            var target = CalculateLocalPosition(place);
            if (Vector2.DistanceSquared(moved.Rect.AnchoredPosition, target) > .01f)
                sequence.Insert(0,
                    moved.Rect.MoveTo(target, seconds).Ease(changes.Reason == TileGridChanges.ChangeReason.SwapTiles ? Eases.InOutQuad : Eases.OutBounce));

            void Keep(BoardCell from)
            {
                _tilePresenters[place.X, place.Y] = old[from.X, from.Y];
                old[from.X, from.Y] = null;
            }
        }
        return sequence.Append(() => _gridMask.Enabled = false);
    }

    /// <summary>From each collected gem a light runs to the one that it became.</summary>
    void PlayTrails(BattleComboTile combo, RectTransform target)
    {
        _soundsManager.PlayGameplaySound(GameplaySound.ParticleTrail);
        foreach (var source in combo.SourcePositions)
        {
            var trail = _trails.Take(_cellsParent);
            trail.Fly(PositionOf(source), () => target.Position, combo.Color, TimeTrail).OnEnd(() => _trails.Return(trail));
        }
    }

    /// <summary>A dragged tile slides back. After two taps both show what was wanted, or the first one bumps against the other.</summary>
    public Sequence InvalidSwap(BoardCell first, BoardCell second)
    {
        ClearSwap();
        ClearSelection();
        Dehighlight();
        var sequence = new Sequence();
        if (At(first) is not { } one) return sequence;
        var (from, to) = (CalculateLocalPosition(first), CalculateLocalPosition(second));
        if (_suppressInvalidMoveAnimation || first == second) return sequence.Append(Slide(one, from, TimeRefused));
        if (!MovableCell(first)) return sequence;
        var exchange = MovableCell(second);
        sequence.Append(Slide(one, exchange ? to : Vector2.Lerp(from, to, .6f), TimeRefused)).Append(Slide(one, from, 2 * TimeRefused));
        if (exchange) sequence.Insert(0, Slide(At(second)!, from, TimeRefused)).Insert(TimeRefused, Slide(At(second)!, to, 2 * TimeRefused));
        return sequence;

        static Tween Slide(TilePresenter tile, Vector2 place, float seconds) => tile.Rect.MoveTo(place, seconds).Ease(Eases.Linear);
    }

    public void ShowSwapHint(BoardCell first, BoardCell second)
    {
        ClearSwapHint();
        At(first)?.SetHintMode(true, () => _arrowsHint.HintAnimation(PositionOf(first), PositionOf(second)));
        At(second)?.SetHintMode(true);
    }

    public void ClearSwapHint()
    {
        _arrowsHint.Stop();
        foreach (var tile in _tilePresenters) tile?.SetHintMode(false);
    }

    public void ShowTileHints(CreatureBattleState? attacker, CreatureBattleState? target)
    {
        foreach (var cell in Cells())
        {
            var tile = _board!.TileGrid.GetTile(cell.X, cell.Y);
            At(cell)?.SetPowerLevel(attacker == null || target == null || tile == null ? 0 : (int)BoardAttackHelper.Classify(attacker, target, tile.Color));
        }
    }
}
