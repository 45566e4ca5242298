using System.Numerics;

namespace Thornvale.Stage;

/// <summary>A recycled list in cells of one size: row by row, or column by column when it scrolls sideways. A short last row is aligned like the others.</summary>
public sealed class RecycledGrid : RecycledList
{
    public Vector2 Cell { get; set; } = new(100);
    public Vector2 Spacing { get; set; } = new(16);
    /// <summary>How many stand in a row; 0: as many as there is room for.</summary>
    public int Columns { get; set; }
    /// <summary>Shares what is left of the room among the gaps of a row.</summary>
    public bool Spread { get; set; }

    protected override Vector2 Arrange(Vector2 room, IReadOnlyList<object> items, Span<Box> places)
    {
        int across = Horizontal ? 1 : 0, along = 1 - across;
        float free = room.At(across) - Padding.Along(across), cell = Cell.At(across), gap = Spacing.At(across);
        int columns = ColumnsIn(room.At(across));
        float left = Math.Max(0, free - columns * cell - (columns - 1) * gap);
        if (Spread && columns > 1) (gap, left) = (gap + left / (columns - 1), 0);
        float align = across == 0 ? Align.Anchor().X : 1 - Align.Anchor().Y, lead = left * align;
        int rows = (places.Length + columns - 1) / columns;
        float lastRow = (rows * columns - places.Length) * (cell + gap) * align;
        var start = new Vector2(Padding.Left, Padding.Top);
        for (int i = 0; i < places.Length; i++)
        {
            var at = start.With(across, start.At(across) + lead + i % columns * (cell + gap) + (i / columns == rows - 1 ? lastRow : 0))
                .With(along, start.At(along) + i / columns * (Cell.At(along) + Spacing.At(along)));
            places[i] = new(at.X, -at.Y - Cell.Y, Cell.X, Cell.Y);
        }
        return room.With(along, LengthOf(places.Length, columns));
    }

    /// <summary>How many stand side by side in a view of that width, or of that height when it scrolls sideways.</summary>
    public int ColumnsIn(float room)
    {
        int across = Horizontal ? 1 : 0;
        float gap = Spacing.At(across);
        return Columns > 0 ? Columns : Math.Max(1, (int)((room - Padding.Along(across) + gap + .01f) / (Cell.At(across) + gap)));
    }

    /// <summary>How long a grid of so many items is, for a row that holds one.</summary>
    public float LengthOf(int count, int columns)
    {
        int along = Horizontal ? 0 : 1, lines = (count + columns - 1) / columns;
        return Padding.Along(along) + lines * Cell.At(along) + Math.Max(0, lines - 1) * Spacing.At(along);
    }
}
