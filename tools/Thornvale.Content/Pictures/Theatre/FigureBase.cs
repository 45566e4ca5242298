using Thornvale.Stage;

namespace Thornvale.Content.Pictures;

/// <summary>The wooden base of a toy that is not there yet, with the holes for its pegs.</summary>
public sealed class FigureBase : Picture
{
    const float HalfWidth = 68, Above = 17;

    public Tone Tone { get; set; } = Tones.Wood;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        var board = new FigureBoard { Cut = Oval(0, 6, HalfWidth + 6, 26).ToSvgPathData(), Base = HalfWidth, Tone = new((uint)Tone.Light, (uint)Tone.Mid, (uint)Tone.Dark) };
        var figure = new FigureData { Name = "", Body = "", Bounds = [], Bones = [new("stand", -1, 0, 0)], Boards = [board], Points = [], Animations = [] };
        c.Save();
        c.Translate(r.MidX, r.Top + Above);
        using (var shadow = Oval(6, 22, HalfWidth + 14, 16)) c.Paint(shadow, Fill(Palette.Ink.A(.5f), 7));
        new FigurePainter(figure, figure, 1).Draw(c, new FigurePose(1).At(figure.Bones));
        foreach (float x in (float[])[-20, 20])
            using (var hole = Oval(x, 1, 10, 4.5f))
            {
                c.Moved(0, 1.5f, () => c.Paint(hole, Fill(Palette.CutEdge)));
                c.Paint(hole, Fill(Tones.Wood.Dark));
            }
        c.Restore();
    }
}
