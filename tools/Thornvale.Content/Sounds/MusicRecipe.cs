namespace Thornvale.Content.Sounds;

/// <summary>
/// A piece of music that never ends. Sections have a chord for each bar and a melody in steps of the scale: every word is one step of
/// time, "-" holds, "." rests, "|" only helps the eye. The form says which parts play in which section, so that it varies.
/// </summary>
public sealed record MusicRecipe
{
    public required float Tempo { get; init; }
    /// <summary>"F major", "D minor", "D dorian" and so on.</summary>
    public required string Scale { get; init; }
    /// <summary>Steps in a bar, and in a beat of the tempo.</summary>
    public int Bar { get; init; } = 8;
    public int Beat { get; init; } = 2;
    /// <summary>How much every second step comes late, as a part of a step.</summary>
    public float Swing { get; init; }
    public float Room { get; init; } = .35f;
    public float Ring { get; init; } = 1.6f;
    public float Level { get; init; }
    public required Dictionary<string, Section> Sections { get; init; }
    public required Dictionary<string, Part> Parts { get; init; }
    /// <summary>Each entry is a section and the parts that play it: "A harp bass flute".</summary>
    public required string[] Form { get; init; }
}

public sealed record Section(string Chords, string Melody = "");

/// <summary>
/// What an instrument plays: the "melody" (or "second", the melody two steps of the scale lower), a pattern of chord tones
/// ("1 3 5 8"), whole "chords" at every "x", or a drum at every "x".
/// </summary>
public sealed record Part(string With, string Play, string Pattern = "", int Octave = 4, float Volume = .6f, float Pan = 0, float Length = 1);
