namespace Thornvale.Content.Pictures;

/// <summary>A tile of the board: the stone of its colour with its sign.</summary>
public sealed class Gem : Picture
{
    public required string Tile { get; set; }

    /// <summary>White-hot with a coloured sign, as while it is matched: gold belongs to combo stones.</summary>
    public bool Lit { get; set; }

    /// <summary>The quiet look on the enemy's turn.</summary>
    public bool Dim { get; set; }

    /// <summary>0 for a plain stone; a combo stone sits in a gold setting that grows richer with its power, 1 to 4.</summary>
    public int Power { get; set; }

    protected override void Draw(SKCanvas c, SKRect r)
    {
        var cut = Cut.Of(Tile);
        var tone = Dim ? cut.Tone.Fade(.55f).Darker(.18f)
            : Lit ? new(SKColors.White, Mix(SKColors.White, cut.Tone.Light, .3f), Mix(SKColors.White, cut.Tone.Mid, .45f)) : cut.Tone;
        float s = r.Width / 64;
        if (Lit)
        {
            using var halo = Oval(r.MidX, r.MidY, r.Width * .46f, r.Width * .46f);
            c.Paint(halo, Fill(cut.Tone.Light.A(.9f), 7 * s));
        }
        if (Power > 0)
        {
            Setting.Draw(c, r.MidX, r.MidY, r.Width * .55f, Power, tone);
            if (!Dim && !Lit) tone = new(tone.Light.Up(.3f), Mix(tone.Mid, tone.Light, .25f), Mix(tone.Dark, tone.Mid, .5f));
        }
        var stone = new Stone(tone, cut.Sides, cut.Turn, r.MidX, r.MidY, Power == 0 ? r.Width : cut.Sides == 4 ? r.Width * .86f : r.Width * .94f);
        if (Lit) c.Moved(0, 6 * s, () => c.Paint(stone.Outline, Fill(Palette.Ink.A(.6f), 3 * s))); // it stands above the others
        stone.Draw(c);
        using (var sign = Icons.At(cut.Icon, r.MidX, stone.MidY, stone.Table * cut.IconSize))
            Relief.Raised(c, sign, Lit ? cut.Tone.Mid : SKColors.White, Dim ? Mix(cut.IconFoot, tone.Mid, .45f) : Lit ? Mix(cut.Tone.Mid, cut.Tone.Dark, .4f) : cut.IconFoot,
                cut.Tone.Dark.Down(.3f), s, 3.6f, .35f);
        stone.Finish(c);
    }
}
