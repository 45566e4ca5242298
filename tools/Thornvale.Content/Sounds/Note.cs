using System.Globalization;

namespace Thornvale.Content.Sounds;

/// <summary>One tone of a piece: when, how high, how long, how loud, and where between left (-1) and right (1).</summary>
public sealed record Note(string Instrument, float Pitch, float Start, float Length, float Volume, float Pan = 0, float? Slide = null)
{
    /// <summary>"marimba C5 0.1 0.3 0.8 >E5": instrument, pitch, start, length, volume, and the pitch that it slides to.</summary>
    public static Note Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length is < 5 or > 6) throw new ContentException($"'{text}' is no note: instrument, pitch, start, length and volume are needed");
        return new(words[0], PitchOf(words[1]), Number(words[2], text), Number(words[3], text), Number(words[4], text), 0,
            words.Length == 6 ? PitchOf(words[5].TrimStart('>')) : null);
    }

    /// <summary>Hertz of a name such as C4, F#3 or Bb5, or a plain number.</summary>
    public static float PitchOf(string name)
    {
        if (char.IsDigit(name[0])) return Number(name, name);
        int key = "C D EF G A B".IndexOf(name[0]) + (name.Contains('#') ? 1 : 0) - (name.Contains('b') ? 1 : 0);
        return Key(key + 12 * (name[^1] - '0'));
    }

    /// <summary>Hertz of a key of the piano, counted from C0.</summary>
    public static float Key(int key) => 440 * MathF.Pow(2, (key - 57) / 12f);

    static float Number(string word, string text) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out float n) ? n : throw new ContentException($"'{text}': {word} is no number");
}
