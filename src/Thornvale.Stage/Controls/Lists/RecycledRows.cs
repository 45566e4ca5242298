using System.Numerics;

namespace Thornvale.Stage;

/// <summary>A recycled list with one item in each row, or in each column when it scrolls sideways.</summary>
public sealed class RecycledRows : RecycledList
{
    /// <summary>The height of a row, or the width of a column.</summary>
    public float Length { get; set; } = 112;
    public float Gap { get; set; } = 16;
    /// <summary>Rows of different lengths; asked for all items whenever the list is arranged.</summary>
    public Func<object, float>? LengthOf { get; set; }
    /// <summary>The room between an item and the next one, when it isn't always the same.</summary>
    public Func<object, object, float>? GapOf { get; set; }

    protected override Vector2 Arrange(Vector2 room, IReadOnlyList<object> items, Span<Box> places)
    {
        float at = Horizontal ? Padding.Left : Padding.Top;
        for (int i = 0; i < places.Length; i++)
        {
            if (i > 0) at += GapOf?.Invoke(items[i - 1], items[i]) ?? Gap;
            float length = LengthOf?.Invoke(items[i]) ?? Length;
            places[i] = Horizontal
                ? new(at, Padding.Bottom - room.Y, length, room.Y - Padding.Along(1))
                : new(Padding.Left, -at - length, room.X - Padding.Along(0), length);
            at += length;
        }
        return Horizontal ? new(at + Padding.Right, room.Y) : new(room.X, at + Padding.Bottom);
    }
}
