using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>
/// Draws one figure at one scale. Every board is painted once into an image; a pose only turns the images.
/// Safe to use from several threads at once.
/// </summary>
public sealed class FigurePainter
{
    /// <summary>The outlines of all boards together: ink outside, the pale sawn edge within.</summary>
    const float InkWidth = 15, EdgeWidth = 9.5f;
    /// <summary>Boards are painted somewhat larger than they are shown, so that turning keeps them sharp.</summary>
    const float Spare = 1.5f;
    /// <summary>Boards are shown at two thirds of their size, which needs no smaller versions of them; mixing those takes four times as long.</summary>
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    readonly FigureBoard[] _boards;
    readonly SKRect[] _reaches;
    readonly Lazy<Part[]> _parts;

    sealed record Part(int Bone, bool Base, SKImage Image, SKImage? EyesShut, SKPoint At, SKPath? InkLine, SKPath? EdgeLine);

    /// <param name="skeleton">Whose pins and measures count.</param>
    /// <param name="look">Whose boards are drawn.</param>
    /// <param name="scale">Pixels for a unit.</param>
    public FigurePainter(FigureData skeleton, FigureData look, float scale)
    {
        Skeleton = skeleton;
        Scale = scale * skeleton.Scale;
        _boards = look.Boards;
        _reaches = Array.ConvertAll(_boards, ReachOf);
        _parts = new(() => Array.ConvertAll(_boards, Prepare));
    }

    public FigureData Skeleton { get; }
    /// <summary>Pixels for a unit of the figure's own space.</summary>
    public float Scale { get; }

    static SKRect ReachOf(FigureBoard board)
    {
        using var cut = SKPath.ParseSvgPathData(board.Cut);
        var reach = cut.TightBounds;
        foreach (var e in board.Eyes) reach.Union(new(e.X - 2 * e.Radius, e.Y - 2 * e.Radius, e.X + 2 * e.Radius, e.Y + 2 * e.Radius));
        reach.Inflate(BoardPainter.Reach, BoardPainter.Reach);
        return reach;
    }

    /// <summary>Paints one board. It takes some milliseconds, so it waits for the first frame, which a worker thread draws.</summary>
    Part Prepare(FigureBoard board)
    {
        using var cut = SKPath.ParseSvgPathData(board.Cut);
        var reach = ReachOf(board);
        SKImage Paint(bool eyesShut)
        {
            float scale = Scale * Spare;
            using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(reach.Width * scale), (int)MathF.Ceiling(reach.Height * scale),
                SKColorType.Bgra8888, SKAlphaType.Premul));
            surface.Canvas.Scale(scale);
            surface.Canvas.Translate(-reach.Left, -reach.Top);
            BoardPainter.Draw(surface.Canvas, board, cut, eyesShut);
            return surface.Snapshot();
        }
        bool outlined = board is { Base: 0, Inlaid: false };
        return new(board.Bone, board.Base > 0, Paint(eyesShut: false), board.Eyes.Length > 0 ? Paint(eyesShut: true) : null, reach.Location,
            outlined ? Outline(cut, InkWidth) : null, outlined ? Outline(cut, EdgeWidth) : null);
    }

    static SKPath Outline(SKPath cut, float width)
    {
        using var line = new SKPaint { IsStroke = true, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round };
        var outline = line.GetFillPath(cut) ?? new SKPath();
        _ = outline.Bounds;
        return outline;
    }

    /// <summary>Draws the posed boards into an image of just their size.</summary>
    public SKImage Draw(FigureMoment moment)
    {
        var reach = Reach(moment);
        using var surface = SKSurface.Create(new SKImageInfo(reach.Width, reach.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        surface.Canvas.Translate(-reach.Left, -reach.Top);
        Draw(surface.Canvas, moment);
        return surface.Snapshot();
    }

    /// <summary>The pixels that a pose touches, counted from the figure's feet.</summary>
    public SKRectI Reach(FigureMoment moment)
    {
        var all = SKRect.Empty;
        for (int i = 0; i < _boards.Length; i++)
        {
            var r = moment.Bones[_boards[i].Bone].MapRect(_reaches[i]);
            all = all.IsEmpty ? r : SKRect.Union(all, r);
        }
        int left = (int)MathF.Floor(all.Left * Scale), top = (int)MathF.Floor(all.Top * Scale);
        return new(left, top, Math.Max(left + 1, (int)MathF.Ceiling(all.Right * Scale)), Math.Max(top + 1, (int)MathF.Ceiling(all.Bottom * Scale)));
    }

    /// <summary>Draws live, with the feet on the canvas's origin and a pixel for a pixel.</summary>
    public void Draw(SKCanvas c, FigureMoment moment)
    {
        var bones = moment.Bones;
        c.Save();
        c.Scale(Scale);
        var parts = _parts.Value;
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var p in parts) if (p.Base) Put(c, moment, p, paint);
        paint.Color = Palette.Ink;
        foreach (var p in parts) if (p.InkLine != null) Under(c, bones[p.Bone].PostConcat(SKMatrix.CreateTranslation(1, 2.5f)), p.InkLine, paint);
        paint.Color = Palette.CutEdge;
        foreach (var p in parts) if (p.EdgeLine != null) Under(c, bones[p.Bone], p.EdgeLine, paint);
        paint.Color = SKColors.White;
        foreach (var p in parts) if (!p.Base) Put(c, moment, p, paint);
        c.Restore();
    }

    static void Under(SKCanvas c, SKMatrix bone, SKPath line, SKPaint paint)
    {
        c.Save();
        c.Concat(bone);
        c.DrawPath(line, paint);
        c.Restore();
    }

    void Put(SKCanvas c, FigureMoment moment, Part p, SKPaint paint)
    {
        c.Save();
        c.Concat(moment.Bones[p.Bone]);
        c.Translate(p.At.X, p.At.Y);
        c.Scale(1 / (Scale * Spare));
        c.DrawImage(moment.EyesShut ? p.EyesShut ?? p.Image : p.Image, 0, 0, Smooth, paint);
        c.Restore();
    }
}
