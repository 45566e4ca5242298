using Thornvale.Content.Building;
using Thornvale.Stage;

namespace Thornvale.Content.Figures;

/// <summary>A wide picture for rows and slots: the creature at the right, rays of its colour, and room for a name at the left.</summary>
static class Banner
{
    const int Width = 560, Height = 200;

    public static Made Draw(FigureData bust, string color) => Portrait.Encode(Width, Height, c =>
    {
        var tone = Tones.Get(color.ToLowerInvariant());
        var all = new SKRect(0, 0, Width, Height);
        const float x = Width * .74f, y = Height * .5f;
        using (var ground = Slant(all, Mix(tone.Dark, Palette.Deep, .45f), Mix(tone.Mid, tone.Dark, .35f), tone.Dark)) c.DrawRect(all, ground);
        using (var light = Glow(x, y, 260, tone.Light.A(.75f), tone.Mid.A(.4f), tone.Mid.A(0))) c.DrawRect(all, light);
        for (int ray = 0; ray < 18; ray++)
        {
            using var shape = Shapes.Ray(x, y, ray * 20, ray * 20 + 9, 620);
            c.Paint(shape, Fill(tone.Light.A(.13f)));
        }
        c.Translate(x - Height * .78f, -Height * .04f);
        Portrait.Draw(c, bust, (int)(Height * 1.56f), (int)(Height * 1.35f));
    });
}
