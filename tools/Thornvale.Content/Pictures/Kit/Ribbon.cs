namespace Thornvale.Content.Pictures;

/// <summary>The title ribbon: a gilded band before two folded tails.</summary>
public sealed class Ribbon : Picture
{
    /// <summary>Of the band.</summary>
    public SKColor[] Ground { get; set; } = [Palette.RibbonLight, Palette.Ribbon, Palette.RibbonDark];
    public SKColor[] Tail { get; set; } = [Palette.Hex(0x9a1c34), Palette.Hex(0x4a0618)];

    protected override void Draw(SKCanvas c, SKRect r)
    {
        float h = r.Height, y = r.MidY;
        foreach (int side in (int[])[-1, 1])
        {
            float x = r.MidX + side * r.Width / 2;
            using var tail = Poly(4, x - side * 26, y - h * .26f, x + side * 34, y - h * .26f, x + side * 16, y + h * .14f, x + side * 34, y + h * .54f,
                x - side * 26, y + h * .54f);
            Relief.Raised(c, tail, Tail[0], Tail[1], Palette.GoldInk, 1.2f, 4);
        }
        using var band = Round(r, 12);
        c.Moved(0, 4, () => c.Paint(band, Fill(Palette.Ink.A(.6f), 7)));
        c.Paint(band, Down(r, Ground));
        var gloss = new SKRect(r.Left + 8, r.Top + 6, r.Right - 8, r.Top + h * .4f);
        c.Paint(gloss, 6, Down(gloss, SKColors.White.A(.22f), SKColors.White.A(.02f)));
        Gilding.Edge(c, r, 12, 6);
    }
}
