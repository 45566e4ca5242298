namespace Thornvale.Content.Pictures;

/// <summary>A cloth banner on a gilded pole, with an emblem.</summary>
public sealed class Banner : Picture
{
    public required string Icon { get; set; }
    public required Tone Tone { get; set; }
    public Tone IconTone { get; set; } = Tones.Gold;

    /// <summary>point, tails or straight: how the cloth ends below.</summary>
    public string End { get; set; } = "tails";

    protected override void Draw(SKCanvas c, SKRect r)
    {
        float w = r.Width, left = r.Left + w * .1f, right = r.Right - w * .1f, top = r.Top + w * .08f, cut = w * .2f;
        using var cloth = End switch
        {
            "point" => Poly(4, left, top, right, top, right, r.Bottom - cut, r.MidX, r.Bottom, left, r.Bottom - cut),
            "tails" => Poly(4, left, top, right, top, right, r.Bottom, r.MidX, r.Bottom - cut, left, r.Bottom),
            _ => Poly(4, left, top, right, top, right, r.Bottom, left, r.Bottom),
        };
        c.Moved(0, 6, () => c.Paint(cloth, Fill(Palette.Ink.A(.5f), 6)));
        c.Paint(cloth, Down(r, Mix(Tone.Mid, Tone.Light, .3f), Tone.Mid, Mix(Tone.Mid, Tone.Dark, .6f)));
        c.Inside(cloth, () =>
        {
            Cloth.Draw(c, r, .35f);
            for (int i = 0; i < 3; i++)
            {
                float x = left + (right - left) * (i + .5f) / 3;
                var fold = new SKRect(x - w * .05f, top, x + w * .05f, r.Bottom);
                c.Paint(fold, 0, Across(fold, Tone.Dark.A(0), Tone.Dark.A(.28f), Tone.Dark.A(0)));
            }
            c.Paint(new(left, top, right, top + w * .16f), 0, Down(new(0, top, 1, top + w * .16f), Palette.Ink.A(.55f), Palette.Ink.A(0)));
        });
        c.Paint(cloth, Line(Palette.GoldInk, w * .05f));
        c.Paint(cloth, Gilding.Paint(r).AsLine(w * .025f));
        var pole = new SKRect(r.Left, r.Top, r.Right, r.Top + w * .09f);
        c.Paint(pole.Move(0, 3), pole.Height / 2, Fill(Palette.Ink.A(.5f), 3));
        c.Paint(pole, pole.Height / 2, Down(pole, Palette.GoldLight, Palette.Gold, Palette.GoldDark));
        c.Paint(pole, pole.Height / 2, Line(Palette.GoldInk, 3));
        Relief.Item(c, Icon, r.MidX, r.Top + r.Height * .45f, w * .52f, IconTone);
    }
}
