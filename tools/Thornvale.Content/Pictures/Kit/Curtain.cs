namespace Thornvale.Content.Pictures;

/// <summary>What dims the screen under a window: ink with a faint violet light in the middle. It is stretched over the window.</summary>
public sealed class Curtain : Picture
{
    protected override int Spill => 0;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        c.Paint(r, 0, Fill(Palette.Ink));
        c.Paint(r, 0, Glow(r.MidX, r.Height * .47f, r.Width * .8f, Palette.PanelLit.A(.3f), Palette.PanelLit.A(0)));
    }
}
