using System.Numerics;
using SkiaSharp;

namespace Thornvale.Battles.Tutorial;

/// <summary>
/// Dims the whole screen except a few tiles of the board, around which lights run. The dimmed part lets nothing through to what lies below.
/// </summary>
public sealed class TutorialGemsOverlay : Graphic, IUpdate
{
    /// <summary>Far enough to cover any window from any place in it.</summary>
    const float Reach = 10000;
    const float FadeSeconds = .2f;
    [SceneField] List<RectTransform> _frameFollowers = null!;
    [SceneField] float _followerDistanceInOneSecond = 600;
    [SceneField] float _archScale = .2f;
    [SceneField] float _lineWidth = 6;
    IReadOnlyCollection<BoardCell> _visibleTiles = [];
    RectTransform? _board;
    MotionPath? _frame;
    SKPath? _hole;

    Vector2 CellSize => Rect.Size / new Vector2(GameBoard.GRID_WIDTH, GameBoard.GRID_HEIGHT);

    /// <param name="board">The rectangle of the board's cells.</param>
    /// <param name="dim">How dark the rest becomes, from 0 to 1.</param>
    public void Show(RectTransform board, IReadOnlyCollection<BoardCell> visibleTiles, float dim)
    {
        Hide();
        (_board, _visibleTiles) = (board, visibleTiles);
        Rect.SetSize(board.Size);
        FollowBoard();
        _frame = TileOutline.Rounded(visibleTiles, CellSize, _archScale);
        using var hole = new SKPathBuilder();
        hole.AddPoly([.. _frame.Samples.Select(point => new SKPoint(point.X, point.Y))], close: true);
        _hole = hole.Detach();
        _ = _hole.Bounds; // a path works it out on the first question, and several threads draw
        Object.SetActive(true);
        this.FadeTo(dim, FadeSeconds).From(0);
        Tween.Value(0, 1, _frame.Length / _followerDistanceInOneSecond, MoveFollowers).For(this).Ease(Eases.Linear).Loops(-1);
    }

    public void Hide()
    {
        Tweens.Current.Kill(this);
        Object.SetActive(false);
    }

    void MoveFollowers(float part)
    {
        for (var i = 0; i < _frameFollowers.Count; i++) _frameFollowers[i].AnchoredPosition = _frame!.At((part + i / (float)_frameFollowers.Count) % 1);
    }

    public void Update(float dt) => FollowBoard();

    /// <summary>The window may change its size, and the board may shake.</summary>
    void FollowBoard() => Rect.Position = _board!.ToWorld(_board.Local.Min);

    protected override bool Hits(Vector2 local)
    {
        var cell = local / CellSize;
        return !_visibleTiles.Contains(new((int)MathF.Floor(cell.X), (int)MathF.Floor(cell.Y)));
    }

    protected override SKRectI Prepare(in Matrix3x2 toPixels, SKColor tint) => Outer(toPixels, new(-Reach, -Reach, 2 * Reach, 2 * Reach));

    protected override void Draw(SKCanvas c, SKPaint paint, in DrawItem item)
    {
        c.Save();
        c.Concat(item.ToPixels.ToSkia());
        c.Save();
        c.ClipPath(_hole, SKClipOperation.Difference, antialias: true);
        c.DrawColor(item.Tint.WithAlpha(item.Opacity), SKBlendMode.SrcOver);
        c.Restore();
        (paint.Style, paint.StrokeWidth, paint.Color) = (SKPaintStyle.Stroke, _lineWidth, Palette.HaloLine);
        c.DrawPath(_hole, paint);
        paint.Style = SKPaintStyle.Fill;
        c.Restore();
    }
}
