using Thornvale.Content.Building;

namespace Thornvale.Content.Pictures;

/// <summary>A short animation, drawn as a strip of frames that stand side by side in one picture.</summary>
public abstract class Effect : Picture
{
    const int Frames = 8;

    public Tone Tone { get; set; } = Tones.White;

    protected override int Spill => (int)Size[0] / 4;

    /// <param name="t">From 0 to 1 over the strip.</param>
    /// <param name="radius">Half the size.</param>
    protected abstract void Draw(SKCanvas c, float x, float y, float radius, float t);

    /// <summary>A single picture of an effect shows it in full swing.</summary>
    protected override void Draw(SKCanvas c, SKRect r) => Draw(c, r.MidX, r.MidY, r.Width / 2, .4f);

    public override Made Make()
    {
        int size = (int)Size[0], cell = size + 2 * Spill;
        using var strip = new SKBitmap(cell * Frames, cell, SKColorType.Bgra8888, SKAlphaType.Premul);
        strip.Erase(SKColors.Empty);
        using (var canvas = new SKCanvas(strip))
            for (int i = 0; i < Frames; i++)
            {
                canvas.Save();
                canvas.ClipRect(Box(i * cell, 0, cell, cell));
                Draw(canvas, (i + .5f) * cell, cell / 2f, size / 2f, i / (Frames - 1f));
                canvas.Restore();
            }
        return new(PictureFile.Encode(strip, soft: true), $"size {size} {size}; margin {Spill} {Spill} {Spill} {Spill}; frames {Frames}");
    }

    /// <summary>Fast at first, then slower.</summary>
    protected static float Out(float t) => 1 - (1 - t) * (1 - t) * (1 - t);

    /// <summary>From 1 to 0 during the last part of the strip.</summary>
    protected static float Fade(float t, float from = .45f) => t <= from ? 1 : Math.Max(.04f, (1 - t) / (1 - from));
}
