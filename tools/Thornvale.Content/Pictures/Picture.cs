using Thornvale.Content.Building;

namespace Thornvale.Content.Pictures;

/// <summary>
/// A picture as a recipe describes it. Each way to draw is a class; the recipe's "draw" names it and its other members fill the
/// class's properties. All measures are in units.
/// </summary>
public abstract class Picture
{
    /// <summary>How far a shadow or an ornament may reach beyond the size. What stays empty is cut off.</summary>
    protected virtual int Spill => 48;

    /// <summary>Large or soft pictures lose a little that nobody sees; all others keep every pixel.</summary>
    protected virtual bool Soft => false;

    /// <summary>One number, or width and height.</summary>
    public float[] Size { get; set; } = [96];

    /// <summary>What a sliced picture keeps unstretched: one number, or left, top, right and bottom.</summary>
    public float[]? Border { get; set; }

    /// <summary>The point that stands on a place, in parts of the size from the lower left.</summary>
    public float[]? Pivot { get; set; }

    /// <summary>Where the picture stands in a <see cref="Layers"/>: right and down from the middle. More pairs for more of the same.</summary>
    public float[] At { get; set; } = [0, 0];

    protected abstract void Draw(SKCanvas c, SKRect r);

    /// <summary>Draws the picture where a larger one wants it.</summary>
    public void DrawAt(SKCanvas c, SKRect r) => Draw(c, r);

    public virtual Made Make()
    {
        var box = new SKRectI(Spill, Spill, Spill + (int)Size[0], Spill + (int)Size[^1]);
        using var bitmap = new SKBitmap(box.Right + Spill, box.Bottom + Spill, SKColorType.Bgra8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Empty);
        using (var canvas = new SKCanvas(bitmap)) Draw(canvas, box);
        return PictureFile.Write(bitmap, box, Border ?? [], Pivot, Soft);
    }
}
