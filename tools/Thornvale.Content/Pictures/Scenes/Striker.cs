namespace Thornvale.Content.Pictures;

/// <summary>The tower of the fair that measures a blow: a painted board with lamps, marks, and a groove that the game fills.</summary>
public sealed class Striker : Picture
{
    public Tone Tone { get; set; } = Tones.Red;
    /// <summary>Where prizes wait, from the foot to the top.</summary>
    public float[] Marks { get; set; } = [];
    protected override int Spill => 80;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        float low = r.Bottom - 70, high = r.Top + 40;
        float Y(float part) => low - (low - high) * part;
        Joinery.Plank(c, new(r.MidX - r.Width * .95f, r.Bottom - 46, r.MidX + r.Width * .95f, r.Bottom), 14, Tones.Wood);
        Joinery.Plank(c, new(r.Left, r.Top, r.Right, r.Bottom - 30), 30, Tone, upright: true, edge: 9);
        var field = new SKRect(r.Left + 30, r.Top + 24, r.Right - 30, low + 22);
        c.Paint(field, 24, Line(Palette.GoldInk, 10));
        c.Paint(field, 24, Across(field, Palette.Hex(0xfffae0), Palette.Hex(0xf4dca8), Palette.Hex(0xcc9c70)));
        c.Paint(field, 24, Gilding.Paint(field).AsLine(5));
        foreach (float mark in Marks)
        {
            var line = new SKRect(field.Left + 6, Y(mark) - 4, field.Right - 6, Y(mark) + 4);
            c.Paint(line, 4, Fill(Palette.Hex(0xc9304a)));
        }
        for (int i = 1; i < 40; i++) c.Paint(new SKRect(field.Left + 8, Y(i / 40f) - 1.5f, field.Left + 20, Y(i / 40f) + 1.5f), 1, Fill(Palette.Hex(0x7c4428)));
        var groove = new SKRect(r.MidX - 15, r.Top + 40, r.MidX + 15, low + 8);
        c.Paint(groove, 15, Fill(Palette.Ink));
        for (int i = 0; i <= 16; i++)
            foreach (float x in (float[])[r.Left + 14, r.Right - 14])
            {
                float y = Y(i / 16f);
                using SKPath socket = Oval(x, y, 12, 12), bulb = Oval(x, y, 9, 9), shine = Oval(x, y, 25, 25);
                c.Paint(shine, Fill(Palette.Hex(0xffc040).A(.6f), 9));
                c.Paint(socket, Fill(Palette.GoldInk));
                c.Paint(bulb, Glow(x - 2, y - 3, 11, SKColors.White, Palette.Hex(0xfff2b0), Palette.Hex(0xffb838)));
            }
    }
}
