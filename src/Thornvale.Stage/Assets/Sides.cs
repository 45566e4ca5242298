namespace Thornvale.Stage;

/// <summary>Widths along the four sides of a rectangle, in units.</summary>
public readonly record struct Sides(float Left, float Top, float Right, float Bottom)
{
    public Sides(float all) : this(all, all, all, all) { }

    /// <summary>One number for all sides, or left, top, right and bottom.</summary>
    public static Sides Of(float[] values) => values.Length switch
    {
        0 => default,
        1 => new(values[0]),
        4 => new(values[0], values[1], values[2], values[3]),
        _ => throw new FormatException("sides are one number or four: left, top, right, bottom"),
    };
}
