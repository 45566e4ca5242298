using System.Globalization;
using System.Text;

namespace Thornvale.Stage;

/// <summary>A stretch that is never broken, with its place: x from the left of its line, in units.</summary>
struct Piece
{
    public int Start, Length, Line;
    public TextStyle Style;
    public FontFace? Face;
    /// <summary>None for a picture and for the end of a line.</summary>
    public Glyphs? Glyphs;
    public float Size, X, Width;
    public bool IsSpace, IsNewLine, MayBreakBefore;
    /// <summary>-1 to the left, 1 to the right, 0 as its neighbours.</summary>
    public int Direction;
    public readonly int End => Start + Length;
}

/// <summary>Cuts a text into pieces: words, spaces, pictures, and what has a style or a face of its own.</summary>
readonly struct TextPieces(Markup markup, TextShape shape, Fonts fonts, FontFace? face)
{
    readonly string _text = markup.Text;

    public List<Piece> All()
    {
        var pieces = new List<Piece>();
        foreach (var span in markup.Spans)
        {
            float size = span.Style.SizeIn(shape.Size);
            if (span.Style.Picture is { } name)
            {
                var picture = fonts.Pictures?.Invoke(name);
                float width = size * 1.1f * (picture == null ? 1 : picture.Size.X / picture.Size.Y);
                pieces.Add(new() { Start = span.Start, Length = 1, Style = span.Style, Size = size, Width = width, MayBreakBefore = MayBreak(span.Start) });
                continue;
            }
            var role = span.Style.Font ?? shape.Font;
            var whole = span.Style.Font == null ? face : fonts.For(role, _text);
            for (int at = span.Start, end = at + span.Length; at < end; at = pieces[^1].End)
                pieces.Add(Next(at, end, span.Style, role, whole) with { Size = size });
        }
        for (int i = 0; i < pieces.Count; i++)
        {
            if (pieces[i] is not { Glyphs: { } glyphs, Face: { } by } piece) continue;
            pieces[i] = piece with { Width = (piece.IsSpace ? Math.Max(glyphs.Width, piece.Length * by.Space) : glyphs.Width) * piece.Size };
        }
        return pieces;
    }

    Piece Next(int from, int end, TextStyle style, FontRole role, FontFace? whole)
    {
        var first = RuneAt(from);
        var piece = new Piece { Start = from, Length = first.Utf16SequenceLength, Style = style, MayBreakBefore = MayBreak(from) };
        if (first.Value == '\n') return piece with { IsNewLine = true };
        piece.IsSpace = IsSpace(first);
        piece.Face = whole == null ? null : fonts.For(whole, role, first);
        piece.Direction = TextDirection.Of(first);
        while (piece.End < end)
        {
            var next = RuneAt(piece.End);
            int direction = TextDirection.Of(next);
            if (next.Value == '\n' || IsSpace(next) != piece.IsSpace || MayBreak(piece.End) || direction * piece.Direction < 0) break;
            if (whole != null && fonts.For(whole, role, next) != piece.Face) break;
            if (direction != 0) piece.Direction = direction;
            piece.Length += next.Utf16SequenceLength;
        }
        piece.Glyphs = piece.Face?.Shape(_text.Substring(piece.Start, piece.Length));
        return piece;
    }

    /// <summary>
    /// Lines may end behind spaces and hyphens, and around the signs of Chinese and Japanese. Where there is room, a word of one letter stays with the next, as
    /// Polish and Russian want it, a dash with the word before, and the short parts of "кто-то" with each other.
    /// </summary>
    bool MayBreak(int at)
    {
        if (at == 0) return false;
        char before = _text[at - 1], here = _text[at];
        if (char.IsWhiteSpace(here)) return false;
        if (before == ' ') return here is not ('–' or '—') && !(AreLetters(at - 2, 1) && (at == 2 || char.IsWhiteSpace(_text[at - 3])));
        return before == '-' && AreLetters(at - 5, 4) && AreLetters(at, 3) || IsSign(before) || IsSign(here) && !char.IsPunctuation(here) && !IsOpening(before);
    }

    bool AreLetters(int from, int count)
    {
        if (from < 0 || from + count > _text.Length) return false;
        foreach (char letter in _text.AsSpan(from, count)) if (!char.IsLetter(letter)) return false;
        return true;
    }

    Rune RuneAt(int index) => Rune.TryGetRuneAt(_text, index, out var rune) ? rune : Rune.ReplacementChar;
    static bool IsSpace(Rune r) => r.Value is ' ' or '\t' or '\u3000';
    static bool IsSign(char c) => c is >= '\u3040' and <= '\u30ff' or >= '\u3400' and <= '\u9fff' or >= '\uf900' and <= '\ufaff';
    static bool IsOpening(char c) => char.GetUnicodeCategory(c) is UnicodeCategory.OpenPunctuation or UnicodeCategory.InitialQuotePunctuation;
}
