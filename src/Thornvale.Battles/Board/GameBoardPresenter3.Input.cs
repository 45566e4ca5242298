using System.Numerics;
using Thornvale.Battles.Board.Tiles;

namespace Thornvale.Battles.Board;

/// <summary>Taps and drags become swaps. The engine decides about them and answers with what the board then plays.</summary>
public sealed partial class GameBoardPresenter3 : IPointerDown, IPointerUp, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    const float Tolerance = 40, GuardFactor = 1.2f;

    /// <summary>Between the directions of two neighbours: the sine of 22.5 degrees.</summary>
    const float Threshold = .382683f;
    BoardCell _swappingTile, _swappingWithPreview;
    bool _startedSwapClick, _startedSwapDrag, _previewSwapDrag, _suppressInvalidMoveAnimation;
    Vector2 _startedDragPos;
    TilePresenter? _pressedTile;

    /// <summary>The player has finished a gesture.</summary>
    public event Action? OnEndSwap;

    bool Accepts => _input is { Active: true };

    void InputChanged(bool active)
    {
        if (active || !_startedSwapDrag) return;
        EndPreview();
        At(_swappingTile)?.SetIsMoving(false);
        At(_swappingTile)?.Rect.MoveTo(CalculateLocalPosition(_swappingTile), .1f);
        ClearSwap();
    }

    public void ClearSwap() => _startedSwapClick = _startedSwapDrag = _previewSwapDrag = false;

    public void OnPointerDown(PointerEvent e)
    {
        _suppressInvalidMoveAnimation = false;
        _startedDragPos = _cellsParent.Rect.ToLocal(e.Position);
        var cell = CalculateCellPosition(_startedDragPos);
        if (Accepts && MovableCell(cell)) (_pressedTile = At(cell))?.SetIsPressed(true);
    }

    public void OnPointerUp(PointerEvent e)
    {
        _pressedTile?.SetIsPressed(false);
        _pressedTile = null;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!Accepts || _startedSwapDrag) return;
        _soundsManager.PlayGameplaySound(GameplaySound.GemTap);
        var cell = CalculateCellPosition(_cellsParent.Rect.ToLocal(e.Position));
        if (!ValidCell(cell)) return;
        if (!_startedSwapClick)
        {
            Select(cell);
            return;
        }
        if (Math.Abs(cell.X - _swappingTile.X) > 1 || Math.Abs(cell.Y - _swappingTile.Y) > 1)
        {
            At(_swappingTile)?.SetSelectionMode(false);
            Select(cell);
        }
        else
        {
            At(cell)?.SetSelectionMode(true);
            _startedSwapClick = false;
            _turnRule?.SwapTiles(_swappingTile, cell);
        }
        OnEndSwap?.Invoke();
    }

    void Select(BoardCell cell)
    {
        _swappingTile = cell;
        _startedSwapClick = MovableCell(cell);
        if (_startedSwapClick) At(cell)?.SetSelectionMode(true);
    }

    bool MovableCell(BoardCell cell) => ValidCell(cell) && _board!.TileGrid.IsTileMovable(cell.X, cell.Y);

    public void OnBeginDrag(PointerEvent e)
    {
        if (!Accepts || _startedSwapDrag || _board!.BlockInput) return;
        _suppressInvalidMoveAnimation = true;
        ClearSwapHint();
        var cell = CalculateCellPosition(_startedDragPos);
        if (!ValidCell(cell)) return;
        if (_startedSwapClick) At(_swappingTile)?.SetSelectionMode(false);
        _swappingTile = cell;
        if (!MovableCell(cell) || At(cell) is not { } tile) return;
        tile.Object.ToFront();
        tile.SetIsMoving(true);
        (_startedSwapClick, _startedSwapDrag, _previewSwapDrag) = (false, true, false);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!_startedSwapDrag) return;
        var local = _cellsParent.Rect.ToLocal(e.Position);
        var d = local - _startedDragPos;
        var reach = Math.Max(Math.Abs(d.X), Math.Abs(d.Y));
        if (reach > CellSize.X * GuardFactor)
        {
            EndDrag(local);
            return;
        }
        Follow(d, 1);
        if (reach <= Tolerance)
        {
            EndPreview();
            return;
        }
        var target = Neighbour(d);
        if (_previewSwapDrag && target == _swappingWithPreview) return;
        EndPreview();
        if (ValidCell(target) && _turnRule!.PreviewSwap(_swappingTile, target, out var preview)) ShowSwapPreview(target, preview!);
        else Follow(d, .5f);
    }

    void Follow(Vector2 d, float cells)
    {
        var most = CellSize * cells;
        At(_swappingTile)!.Rect.AnchoredPosition = CalculateLocalPosition(_swappingTile) + Vector2.Clamp(d, -most, most);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (Accepts && _startedSwapDrag) EndDrag(e.Cancelled ? _startedDragPos : _cellsParent.Rect.ToLocal(e.Position));
    }

    void EndDrag(Vector2 local)
    {
        var d = local - _startedDragPos;
        var target = Neighbour(d);
        var tile = At(_swappingTile)!;
        tile.SetIsMoving(false);
        var swaps = d.LengthSquared() > Tolerance * Tolerance && ValidCell(target);
        if (!swaps || target != _swappingWithPreview) EndPreview(); // otherwise the match stays lit until the board plays it
        ClearSwap();
        if (swaps) _turnRule!.SwapTiles(_swappingTile, target);
        else tile.Rect.AnchoredPosition = CalculateLocalPosition(_swappingTile);
        OnEndSwap?.Invoke();
    }

    BoardCell Neighbour(Vector2 d)
    {
        var direction = d.LengthSquared() < 1e-10f ? default : Vector2.Normalize(d);
        return new(_swappingTile.X + Step(direction.X), _swappingTile.Y + Step(direction.Y));

        static int Step(float part) => part > Threshold ? 1 : part < -Threshold ? -1 : 0;
    }

    void ShowSwapPreview(BoardCell target, TileGrid preview)
    {
        (_previewSwapDrag, _swappingWithPreview) = (true, target);
        At(target)?.Rect.MoveTo(CalculateLocalPosition(_swappingTile), TimeSwap);
        foreach (var cell in Cells())
        {
            if (!preview.IsTileActivated(cell.X, cell.Y) || _board!.TileGrid.IsTileActivated(cell.X, cell.Y)) continue;
            At(cell == target ? _swappingTile : cell == _swappingTile ? target : cell)?.AnimatePreviewHighlight();
        }
    }

    void EndPreview()
    {
        if (!_previewSwapDrag) return;
        _previewSwapDrag = false;
        Dehighlight();
        At(_swappingWithPreview)?.Rect.MoveTo(CalculateLocalPosition(_swappingWithPreview), TimeSwap);
    }

    void Dehighlight()
    {
        foreach (var cell in Cells().Where(cell => !_board!.TileGrid.IsTileActivated(cell.X, cell.Y))) At(cell)?.AnimatePreviewDehighlight();
    }
}
