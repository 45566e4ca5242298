using System.Numerics;

namespace Thornvale.Stage;

/// <summary>The area that an object and all below it may draw in, in the object's own space. Outside the view it is skipped whole.</summary>
readonly record struct Extent(Vector2 Min, Vector2 Max)
{
    public static readonly Extent Nothing = new(new(float.PositiveInfinity), new(float.NegativeInfinity)),
        Anywhere = new(new(float.NegativeInfinity), new(float.PositiveInfinity));

    public static implicit operator Extent(Box b) => new(b.Min, b.Max);
    public bool IsAnywhere => float.IsInfinity(Min.X) && Min.X < Max.X;

    public Extent And(in Extent o) => new(Vector2.Min(Min, o.Min), Vector2.Max(Max, o.Max));
    public bool Touches(in Extent o) => Max.X >= o.Min.X && o.Max.X >= Min.X && Max.Y >= o.Min.Y && o.Max.Y >= Min.Y;
    public Extent Within(in Extent o) => Touches(o) ? new(Vector2.Max(Min, o.Min), Vector2.Min(Max, o.Max)) : Nothing;

    /// <summary>The upright area around this one in another space.</summary>
    public Extent To(in Matrix3x2 m)
    {
        if (float.IsInfinity(Min.X)) return this;
        // Half the size times the absolute matrix: cheaper than four corners.
        Vector2 center = Vector2.Transform((Min + Max) / 2, m), half = (Max - Min) / 2;
        var reach = new Vector2(MathF.Abs(m.M11) * half.X + MathF.Abs(m.M21) * half.Y, MathF.Abs(m.M12) * half.X + MathF.Abs(m.M22) * half.Y);
        return new(center - reach, center + reach);
    }
}
