using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Thornvale.Stage;

/// <summary>The glyphs of a word in the order they are drawn, measured in parts of the font size.</summary>
/// <param name="Clusters">For each glyph, the character of the word that it begins with.</param>
sealed record Glyphs(ushort[] Ids, SKPoint[] Places, int[] Clusters, float Width, bool RightToLeft);

/// <summary>A type face that shapes. Shapes do not depend on the size, so each word is shaped once. Main thread only.</summary>
public sealed class FontFace
{
    const int MostWords = 10_000;
    /// <summary>What the narrow space of French numbers and signs measures at least, in parts of the size: outlines fill that of a face which has none.</summary>
    const float NarrowSpace = .17f;
    readonly Font _font;
    readonly float _em;
    readonly SKFont _plain;
    readonly Dictionary<string, Glyphs> _words = [];
    readonly Dictionary<int, bool> _letters = [];
    readonly Buffer _buffer = new();

    public FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        _em = typeface.UnitsPerEm;
        var stream = typeface.OpenStream(out int index); // the blob reads from it as long as the font lives, and then disposes it
        using var blob = stream.ToHarfBuzzBlob();
        using var face = new Face(blob, index) { UnitsPerEm = typeface.UnitsPerEm };
        _font = new Font(face);
        _font.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        _font.SetFunctionsOpenType();
        _plain = new SKFont(typeface, 1000);
        CapHeight = _plain.Metrics.CapHeight / 1000;
    }

    public SKTypeface Typeface { get; }
    /// <summary>Of a capital, in parts of the size: its middle is the middle of a line.</summary>
    public float CapHeight { get; }
    /// <summary>What a space measures at least, in parts of the size.</summary>
    internal float Space { get; init; }

    /// <summary>Whether the face can draw the letter. Signs that nothing is drawn for belong to every face.</summary>
    public bool Has(Rune letter)
    {
        bool invisible = Rune.IsWhiteSpace(letter) || Rune.IsControl(letter) || letter.Value is >= 0x200b and <= 0x200f or >= 0xfe00 and <= 0xfe0f;
        if (letter.IsAscii || invisible) return true;
        if (!_letters.TryGetValue(letter.Value, out bool has)) _letters[letter.Value] = has = _plain.ContainsGlyph(letter.Value);
        return has;
    }

    public bool HasAll(string text)
    {
        foreach (var rune in text.EnumerateRunes()) if (!Has(rune)) return false;
        return true;
    }

    internal Glyphs Shape(string word)
    {
        if (_words.TryGetValue(word, out var known)) return known;
        if (_words.Count >= MostWords) _words.Clear();
        _buffer.ClearContents();
        _buffer.AddUtf16(word);
        _buffer.GuessSegmentProperties();
        _font.Shape(_buffer);
        var infos = _buffer.GetGlyphInfoSpan();
        var steps = _buffer.GetGlyphPositionSpan();
        var (ids, places, clusters) = (new ushort[infos.Length], new SKPoint[infos.Length], new int[infos.Length]);
        float x = 0;
        for (int i = 0; i < infos.Length; i++)
        {
            ids[i] = (ushort)infos[i].Codepoint;
            clusters[i] = (int)infos[i].Cluster;
            places[i] = new((x + steps[i].XOffset) / _em, -steps[i].YOffset / _em);
            x += word[clusters[i]] == '\u202f' ? Math.Max(steps[i].XAdvance, NarrowSpace * _em) : steps[i].XAdvance;
        }
        return _words[word] = new(ids, places, clusters, x / _em, _buffer.Direction == Direction.RightToLeft);
    }
}
