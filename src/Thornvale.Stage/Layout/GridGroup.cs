/*
 * Lays out children in equal cells, and because the column count may come from the group's present
 * width, that width must be settled before Measure or Arrange works out the rows for the height.
 */
using System.Numerics;

namespace Thornvale.Stage;

/// <summary>Children in cells of one size, row by row.</summary>
public sealed class GridGroup : LayoutGroup
{
    public Vector2 Cell { get; set { field = value; Touch(); } } = new(100);
    public Vector2 Spacing { get; set { field = value; Touch(); } }
    /// <summary>0: as many as the width holds.</summary>
    public int Columns { get; set { field = value; Touch(); } }

    /// <summary>
    /// One spacing is added to the width because n cells have only n - 1 gaps: 320 wide with cells
    /// of 100 and a spacing of 10 gives 330 / 110 = 3.
    /// </summary>
    public int ColumnCount => Columns > 0 ? Columns : Math.Max(1, (int)((Rect.Size.X - Padding.Along(0) + Spacing.X + .01f) / (Cell.X + Spacing.X)));

    private protected override float Measure(int axis)
    {
        Gather();
        int columns = ColumnCount, count = axis == 0 ? Math.Min(columns, Items.Count) : (Items.Count + columns - 1) / columns;
        return Padding.Along(axis) + Length(axis, count);
    }

    float Length(int axis, int cells) => cells * Cell.At(axis) + Math.Max(0, cells - 1) * Spacing.At(axis);

    internal override void Arrange(int axis)
    {
        Gather();
        int columns = ColumnCount, rows = (Items.Count + columns - 1) / columns;
        float free = Rect.Size.At(axis) - Padding.Along(axis) - Length(axis, axis == 0 ? columns : rows);
        float start = (axis == 0 ? Padding.Left : Padding.Top) + Math.Max(0, free) * Lead(axis);
        // An unfilled last row moves by its missing cells: five children in three columns lack
        // one, so when centered they shift by half a step.
        float step = Cell.At(axis) + Spacing.At(axis), lastRow = axis == 0 ? (rows * columns - Items.Count) * step * Lead(axis) : 0;
        for (int i = 0; i < Items.Count; i++)
            Items[i].Rect.Place(axis, start + (axis == 0 ? i % columns : i / columns) * step + (i / columns == rows - 1 ? lastRow : 0), Cell.At(axis));
    }
}
