namespace Thornvale.Content.Drawing;

/// <summary>A colour family: the lit, the plain and the shaded value of one hue.</summary>
public sealed record Tone(SKColor Light, SKColor Mid, SKColor Dark)
{
    public static Tone Of(uint light, uint mid, uint dark) => new(Palette.Hex(light), Palette.Hex(mid), Palette.Hex(dark));

    /// <summary>The family of one plain colour, for tones that recipes give as a single value.</summary>
    public static Tone Of(SKColor mid) => new(Ink.Mix(mid, SKColors.White, .55f), mid, Ink.Mix(mid, Palette.Ink, .62f));

    /// <summary>The tone drained towards grey: 0 keeps it, 1 takes all colour.</summary>
    public Tone Fade(float amount) => new(Grey(Light, amount), Grey(Mid, amount), Grey(Dark, amount));

    public Tone Lighter(float amount) => new(Light.Up(amount), Mid.Up(amount), Dark.Up(amount));
    public Tone Darker(float amount) => new(Light.Down(amount), Mid.Down(amount), Dark.Down(amount));

    static SKColor Grey(SKColor c, float amount)
    {
        var l = (byte)(.3f * c.Red + .59f * c.Green + .11f * c.Blue);
        return Ink.Mix(c, new(l, l, (byte)Math.Min(255, l + 10), c.Alpha), amount);
    }
}
