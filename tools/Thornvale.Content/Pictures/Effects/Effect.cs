using SkiaSharp;
using Thornvale.Content.Drawing;

namespace Thornvale.Content.Pictures;

/// <summary>One frame of a short strip. Strips have eight frames and are played once.</summary>
public abstract class Effect : Picture
{
    const float Last = 7;

    public required int Frame { get; set; }
    public Tone Tone { get; set; } = Tones.White;

    protected override int Spill => (int)Size[0] / 4;
    protected override bool Soft => true;

    /// <param name="t">From 0 to 1 over the strip.</param>
    /// <param name="radius">Half the size.</param>
    protected abstract void Draw(SKCanvas c, float x, float y, float radius, float t);

    protected override void Draw(SKCanvas c, SKRect r) => Draw(c, r.MidX, r.MidY, r.Width / 2, Frame / Last);

    /// <summary>Fast at first, then slower.</summary>
    protected static float Out(float t) => 1 - (1 - t) * (1 - t) * (1 - t);

    /// <summary>From 1 to 0 during the last part of the strip.</summary>
    protected static float Fade(float t, float from = .45f) => t <= from ? 1 : Math.Max(.04f, (1 - t) / (1 - from));
}
