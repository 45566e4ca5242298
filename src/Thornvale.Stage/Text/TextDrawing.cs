using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>A laid out text at one scale, ready to be drawn. Places are pixels from the upper left corner of the text's box, y down.</summary>
sealed class TextDrawing : IDisposable
{
    readonly record struct Run(SKTextBlob Blob, SKColor? Color, float Size);
    readonly record struct Bar(SKRect Place, SKColor? Color);
    readonly record struct Picture(Sprite Sprite, PixelCache.Pixels Pixels, int X, int Y);
    /// <summary>
    /// Draws letters as bold as they are. Light ones would come out bolder, which helps them on a dark ground, but closes small ones that have ink around them.
    /// </summary>
    static readonly SKMaskFilter NoBolder = SKMaskFilter.CreateGamma(1);
    readonly List<Run> _runs = [];
    readonly List<Bar> _bars = [];
    readonly List<Picture> _pictures = [];

    public float Scale { get; }
    /// <summary>All that is drawn, with outlines.</summary>
    public SKRectI Bounds { get; }

    public TextDrawing(TextLayout layout, Vector2 box, Align align, float scale, int visible, Fonts fonts, PixelCache pixels)
    {
        Scale = scale;
        var anchor = align.Anchor();
        float top = (box.Y - layout.Height) * (1 - anchor.Y);
        var bounds = SKRect.Empty;
        var groups = new Dictionary<(FontFace, float, SKColor?, bool), List<(Piece Piece, SKPoint At)>>();
        foreach (ref readonly var piece in layout.Pieces)
        {
            var line = layout.Lines[piece.Line];
            float x = ((box.X - line.Width) * anchor.X + piece.X) * scale, y = MathF.Round((top + line.Baseline) * scale), size = piece.Size * scale;
            if (piece.Start >= visible) continue;
            var place = new SKRect(x, y - size, x + piece.Width * scale, y + size * .35f);
            bounds = bounds.IsEmpty ? place : SKRect.Union(bounds, place);
            if (piece.Style.Picture is { } name)
            {
                if (fonts.Pictures?.Invoke(name) is not { } sprite) continue;
                int w = Math.Max(1, (int)MathF.Round(piece.Width * scale)), h = Math.Max(1, (int)MathF.Round(w * sprite.Size.Y / sprite.Size.X));
                _pictures.Add(new(sprite, SpritePixels.Get(pixels, new(sprite), w, h, 1), (int)MathF.Round(x), (int)MathF.Round(y - size * .35f - h / 2f)));
                continue;
            }
            if (piece.Style.Underlined) _bars.Add(new(new(x, y + size * .1f, place.Right, y + size * .17f), piece.Style.Color));
            if (piece.Style.Struck) _bars.Add(new(new(x, y - size * .32f, place.Right, y - size * .25f), piece.Style.Color));
            if (piece.IsSpace || piece.Face == null || piece.Glyphs == null) continue;
            var key = (piece.Face, size, piece.Style.Color, piece.Style.Slanted);
            if (!groups.TryGetValue(key, out var group)) groups[key] = group = [];
            group.Add((piece, new(x, y)));
        }
        foreach (var ((face, size, color, slanted), pieces) in groups)
            if (Blob(face, size, slanted, pieces, visible) is { } blob) _runs.Add(new(blob, color, size));
        if (bounds.IsEmpty) return;
        bounds.Inflate(layout.Size * scale * .2f + 1, layout.Size * scale * .2f + 1);
        Bounds = SKRectI.Ceiling(bounds, true);
    }

    /// <summary>None when no letter is visible.</summary>
    static SKTextBlob? Blob(FontFace face, float size, bool slanted, List<(Piece Piece, SKPoint At)> pieces, int visible)
    {
        var (ids, points) = (new List<ushort>(), new List<SKPoint>());
        foreach (var (piece, at) in pieces)
            for (int i = 0; i < piece.Glyphs!.Ids.Length; i++)
            {
                if (piece.Start + piece.Glyphs.Clusters[i] >= visible) continue;
                ids.Add(piece.Glyphs.Ids[i]);
                points.Add(new(at.X + piece.Glyphs.Places[i].X * size, at.Y + piece.Glyphs.Places[i].Y * size));
            }
        // Slight hinting puts the upper and lower edges of small letters on whole pixels, and leaves their widths alone.
        using var font = new SKFont(face.Typeface, size) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.Slight };
        if (slanted) font.SkewX = -.2f;
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(ids.ToArray(), font, points.ToArray());
        return builder.Build();
    }

    /// <summary>In every frame that shows it: the pictures must still be there.</summary>
    public bool Use()
    {
        bool all = true;
        foreach (var p in _pictures) all &= p.Pixels.Use();
        return all;
    }

    public void Draw(SKCanvas c, SKPaint paint, float x, float y, SKColor color, SKColor? outline)
    {
        if (outline is { } ink)
        {
            paint.MaskFilter = NoBolder;
            paint.Color = ink;
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeJoin = SKStrokeJoin.Round;
            foreach (var run in _runs)
            {
                paint.StrokeWidth = run.Size * .2f;
                c.DrawText(run.Blob, x, y + run.Size * .05f, paint);
            }
            paint.Style = SKPaintStyle.Fill;
        }
        foreach (var run in _runs)
        {
            paint.Color = run.Color ?? color;
            c.DrawText(run.Blob, x, y, paint);
        }
        paint.MaskFilter = null;
        foreach (var bar in _bars)
        {
            paint.Color = bar.Color ?? color;
            c.DrawRect(bar.Place.Left + x, bar.Place.Top + y, bar.Place.Width, bar.Place.Height, paint);
        }
        foreach (var p in _pictures) c.DrawImage(p.Pixels.Image, p.X + x, p.Y + y, SKSamplingOptions.Default, null);
    }

    public void Dispose()
    {
        foreach (var run in _runs) run.Blob.Dispose();
    }

    /// <summary>As pixels, for a text that is turned or changes its scale: its upper left corner is that of the bounds.</summary>
    public SKImage ToImage(SKColor color, SKColor? outline)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Math.Max(1, Bounds.Width), Math.Max(1, Bounds.Height), SKColorType.Bgra8888, SKAlphaType.Premul));
        using var paint = new SKPaint { IsAntialias = true };
        Draw(surface.Canvas, paint, -Bounds.Left, -Bounds.Top, color, outline);
        return surface.Snapshot();
    }
}
