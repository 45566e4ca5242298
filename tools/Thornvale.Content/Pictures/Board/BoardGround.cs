namespace Thornvale.Content.Pictures;

/// <summary>The board of a battle: sunk cells in a golden frame with thorns on its corners.</summary>
public sealed class BoardGround : Picture
{
    public int Columns { get; set; } = 7;
    public int Rows { get; set; } = 5;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        var frame = r.In(-10);
        float w = r.Width / Columns, h = r.Height / Rows;
        c.Paint(frame.Move(0, 7), 20, Fill(Palette.Ink.A(.6f), 12));
        c.Paint(frame, 20, Down(frame, Palette.Hex(0x2c2058), Palette.Ink));
        for (int y = 0; y < Rows; y++)
            for (int x = 0; x < Columns; x++)
            {
                var cell = Box(r.Left + x * w, r.Top + y * h, w, h).In(3);
                bool odd = (x + y) % 2 == 0;
                using var shape = Round(cell, 16);
                c.Paint(shape, Down(cell, odd ? Palette.Hex(0x1b1240) : Palette.Hex(0x2a1d58), odd ? Palette.Hex(0x2a1d5a) : Palette.Hex(0x3b2c74)));
                c.Inside(shape, () => c.Moved(0, 4, () => c.Paint(shape, Line(Palette.Ink.A(.5f), 8, 4))));
                c.Paint(shape, Line(Palette.RowEdge.A(.14f), 1.6f));
            }
        Gilding.Edge(c, frame, 20, 9);
        Gilding.Thorn(c, r.Left - 6, r.Top - 6, 13, 0);
        Gilding.Thorn(c, r.Right + 6, r.Top - 6, 13, 90);
        Gilding.Thorn(c, r.Right + 6, r.Bottom + 6, 13, 180);
        Gilding.Thorn(c, r.Left - 6, r.Bottom + 6, 13, 270);
    }
}
