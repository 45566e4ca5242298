namespace Thornvale.Content.Sounds;

/// <summary>How one voice of the toy orchestra sounds: tones that ring together, and the noise of breath, wood or skin.</summary>
public sealed record Instrument
{
    /// <summary>
    /// Each tone as a multiple of the note's pitch, its strength, and the seconds in
    /// which it dies away; without the third it lasts as long as the note.
    /// </summary>
    public float[][] Tones { get; init; } = [];
    public float Attack { get; init; } = .003f;
    public float Release { get; init; } = .06f;
    /// <summary>Hertz and depth of a trembling pitch; it sets in slowly.</summary>
    public float[] Vibrato { get; init; } = [5, 0];
    /// <summary>Cents between two copies of every tone, one on each side.</summary>
    public float Width { get; init; }
    /// <summary>The pitch starts this many times higher and falls in so many seconds: drums.</summary>
    public float[] Drop { get; init; } = [1, .05f];
    public Noise? Noise { get; init; }
    /// <summary>Makes all notes of this instrument louder or softer.</summary>
    public float Volume { get; init; } = 1;
}

/// <summary>Noise through a filter that may move. `Decay` 0 lasts as long as the note. With `Follow` the filter is a multiple of the note's pitch.</summary>
public sealed record Noise(float Level, float Decay, float From, float? To = null, float Sharpness = 1, bool Follow = false);
