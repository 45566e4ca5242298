using System.Globalization;

namespace Thornvale.Content.Sounds;

/// <summary>Turns a piece of music into notes.</summary>
sealed class Composer
{
    static readonly Dictionary<string, int[]> Scales = new()
    {
        ["major"] = [0, 2, 4, 5, 7, 9, 11], ["minor"] = [0, 2, 3, 5, 7, 8, 10], ["dorian"] = [0, 2, 3, 5, 7, 9, 10],
        ["mixolydian"] = [0, 2, 4, 5, 7, 9, 10], ["lydian"] = [0, 2, 4, 6, 7, 9, 11], ["phrygian"] = [0, 1, 3, 5, 7, 8, 10],
    };

    readonly MusicRecipe _music;
    readonly int _root;
    readonly int[] _scale;
    readonly float _step;
    readonly Random _hand = new(5);
    readonly List<Note> _notes = [];

    Composer(MusicRecipe music)
    {
        _music = music;
        var scale = music.Scale.Split(' ');
        _root = "C D EF G A B".IndexOf(scale[0][0]) + (scale[0].EndsWith('#') ? 1 : 0) - (scale[0].EndsWith('b') ? 1 : 0);
        _scale = Scales.GetValueOrDefault(scale[1])
            ?? throw new ContentException($"there is no scale '{scale[1]}'; there are {string.Join(", ", Scales.Keys)}");
        _step = 60 / music.Tempo / music.Beat;
    }

    public static (IReadOnlyList<Note> Notes, float Length) Write(MusicRecipe music)
    {
        var composer = new Composer(music);
        float at = 0;
        foreach (var entry in music.Form) at += composer.Play(entry.Split(' '), at);
        return (composer._notes, at);
    }

    float Play(string[] entry, float at)
    {
        var section = Find(_music.Sections, entry[0], "section");
        var chords = section.Chords.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        int steps = chords.Length * _music.Bar;
        foreach (var name in entry[1..])
        {
            var part = Find(_music.Parts, name, "part");
            if (part.Play is "melody" or "second") Melody(part, section.Melody, at, steps);
            else for (int bar = 0; bar < chords.Length; bar++) Pattern(part, chords[bar], at + bar * _music.Bar * _step, bar);
        }
        return steps * _step;
    }

    static T Find<T>(Dictionary<string, T> all, string name, string what) =>
        all.TryGetValue(name, out var found) ? found : throw new ContentException($"there is no {what} '{name}'");

    void Melody(Part part, string melody, float at, int steps)
    {
        var words = Words(melody);
        if (words.Length != steps) throw new ContentException($"a melody has {words.Length} steps and its chords {steps}");
        Each(words, at, part, (word, start, length) =>
            Add(part, Key(Degree(word, out int sharp) - (part.Play == "second" ? 2 : 0), part.Octave) + sharp, start, length, 1));
    }

    void Pattern(Part part, string chord, float at, int bar)
    {
        var bars = part.Pattern.Split('|');
        int root = Degree(chord, out int raised);
        Each(Words(bars[bar % bars.Length]), at, part, (word, start, length) =>
        {
            if (part.Play == "drum") Add(part, 12 * part.Octave, start, length, word == "X" ? 1.3f : 1);
            else if (part.Play == "chords") foreach (int tone in new[] { 1, 3, 5 })
                Add(part, Key(root + tone - 1, part.Octave) + (tone == 3 ? raised : 0), start, length, .6f);
            else
            {
                int tone = Degree(word, out _);
                Add(part, Key(root + tone - 1, part.Octave) + (tone % 7 == 3 ? raised : 0), start, length, 1);
            }
        });
    }

    /// <summary>Calls once for each tone, with the time that the following "-" add to it.</summary>
    void Each(string[] words, float at, Part part, Action<string, float, float> tone)
    {
        for (int i = 0; i < words.Length; i++)
        {
            if (words[i] is "." or "-") continue;
            int held = 1;
            while (i + held < words.Length && words[i + held] == "-") held++;
            tone(words[i], at + (i + (i % 2 == 1 ? _music.Swing : 0)) * _step, held * _step * part.Length);
        }
    }

    static string[] Words(string text) => text.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries);

    /// <summary>A step of the scale; "5#" raises it by half a tone (for a chord: its third).</summary>
    static int Degree(string word, out int sharp)
    {
        sharp = word.EndsWith('#') ? 1 : word.EndsWith('b') ? -1 : 0;
        return int.TryParse(word.TrimEnd('#', 'b'), CultureInfo.InvariantCulture, out int n)
            ? n
            : throw new ContentException($"'{word}' is no step of a scale");
    }

    int Key(int degree, int octave)
    {
        int step = degree - 1, up = (int)MathF.Floor(step / 7f);
        return 12 * (octave + up) + _root + _scale[step - up * 7];
    }

    /// <summary>Played by hand: never quite in time, never twice as loud.</summary>
    void Add(Part part, int key, float start, float length, float strength) =>
        _notes.Add(new(part.With, Note.Key(key), start + _hand.NextSingle() * .012f, length,
            part.Volume * strength * (.88f + _hand.NextSingle() * .2f), part.Pan));
}
