/*
 * Turns marked-up text into measured lines, all within the constructor. TextPieces cuts the text,
 * then Break repeats three steps: EndOfLine looks for the end of a line, PairLastWord may move it
 * back, and EndLine places the pieces and adds the line. Each line starts where the last one
 * ended, so the steps must run in order. Halve can lengthen _pieces on the way, which shifts later
 * indexes but not those of finished lines.
 */
using System.Runtime.InteropServices;

namespace Thornvale.Stage;

/// <summary>What decides about the lines of a text, besides the text itself.</summary>
readonly record struct TextShape(FontRole Font, float Size, float LineHeight, bool Wrap, bool PairsLastWord);

/// <summary>Baselines count from the upper edge of the text, downwards.</summary>
readonly record struct TextLine(int FirstPiece, int Pieces, int Start, int End, float Width, float Top, float Height, float Baseline);

/// <summary>A text broken into lines of a width. Everything is in units and does not depend on the window.</summary>
sealed class TextLayout
{
    readonly TextShape _shape;
    readonly List<Piece> _pieces;
    readonly List<TextLine> _lines = [];
    readonly FontFace? _face;

    public TextLayout(Markup markup, TextShape shape, Fonts fonts, float width)
    {
        (Text, _shape) = (markup.Text, shape);
        _face = fonts.For(shape.Font, markup.Text);
        _pieces = new TextPieces(markup, shape, fonts, _face).All();
        // Without wrapping the width is infinite, so only newlines end a line.
        Break(shape.Wrap ? width : float.PositiveInfinity);
        foreach (var line in _lines) (Width, Height) = (Math.Max(Width, line.Width), line.Top + line.Height);
    }

    public string Text { get; }
    public float Width { get; }
    public float Height { get; }
    public float Size => _shape.Size;
    /// <summary>A word was longer than a line.</summary>
    public bool BreaksWord { get; private set; }
    public IReadOnlyList<TextLine> Lines => _lines;
    /// <summary>
    /// A view of the list's own storage, not a copy; it holds because no pieces are added after
    /// construction.
    /// </summary>
    public ReadOnlySpan<Piece> Pieces => CollectionsMarshal.AsSpan(_pieces);

    void Break(float width)
    {
        for (int first = 0; first < _pieces.Count;)
        {
            int end = EndOfLine(first, width);
            if (_shape.PairsLastWord) end = PairLastWord(first, end);
            EndLine(first, end - first);
            first = end;
        }
        // Empty text, or a newline at the end, gives a line without pieces. Lines therefore has at
        // least one entry, which TextCaret relies on.
        if (_lines.Count == 0 || Text.EndsWith('\n')) EndLine(_pieces.Count, 0);
    }

    /// <summary>The piece with which the next line begins.</summary>
    int EndOfLine(int first, float width)
    {
        float x = 0;
        int breakAt = first;
        for (int at = first; at < _pieces.Count; at++)
        {
            var piece = _pieces[at];
            if (piece.IsNewLine) return at + 1;
            if (piece.MayBreakBefore) breakAt = at;
            // A space may pass the edge and stays on its line; only what follows it moves down.
            if (x + piece.Width > width + .5f && !piece.IsSpace)
            {
                if (breakAt > first) return breakAt;
                if (at > first) return at;
                Halve(at, width);
                return at + 1;
            }
            x += piece.Width;
        }
        return _pieces.Count;
    }

    /// <summary>The last word takes the one before along rather than stand alone, as long as its line stays the shorter one.</summary>
    int PairLastWord(int first, int end)
    {
        if (_pieces[end - 1].IsNewLine) return end;
        int stop = end, pair = end - 1;
        // Goes on to the end of the paragraph; a second break place there means that more than one
        // word is left.
        for (; stop < _pieces.Count && !_pieces[stop].IsNewLine; stop++)
            if (stop > end && _pieces[stop].MayBreakBefore) return end;
        while (pair > first && !_pieces[pair].MayBreakBefore) pair--;
        // With widths 60, 10, 20, 10 and a last word of 30, the pair takes 60 against 70 and moves
        // down. If pair reaches first, the right side is 0 and the line stays.
        return stop > end && WidthOf(pair, stop) < WidthOf(first, pair) ? pair : end;
    }

    float WidthOf(int from, int end)
    {
        float width = 0;
        for (int i = from; i < end; i++) width += _pieces[i].Width;
        return width;
    }

    /// <summary>Breaks a word that is longer than a line, so that its beginning fits.</summary>
    void Halve(int at, float width)
    {
        var piece = _pieces[at];
        if (piece.Glyphs is not { } glyphs) return;
        int length = 0;
        for (int i = 0; i < glyphs.Ids.Length; i++)
        {
            float end = i + 1 < glyphs.Ids.Length ? glyphs.Places[i + 1].X : glyphs.Width;
            // Cuts where a glyph begins: at size 10 and width 25, edges 1, 2 and 3 give 10, 20 and
            // 30, so two glyphs stay.
            if (!glyphs.RightToLeft && end * piece.Size <= width && i + 1 < glyphs.Ids.Length) length = glyphs.Clusters[i + 1];
        }
        // At least one whole character is taken, so that Break moves on even in a very narrow box.
        if (length <= 0) length = char.IsHighSurrogate(Text[piece.Start]) ? 2 : 1;
        if (length >= piece.Length) return;
        BreaksWord = true;
        _pieces[at] = Part(piece, piece.Start, length);
        // The rest begins the next line and is halved again if still too long.
        _pieces.Insert(at + 1, Part(piece, piece.Start + length, piece.Length - length) with { MayBreakBefore = true });
    }

    Piece Part(Piece piece, int start, int length)
    {
        // Shaped anew, since clusters count from the start of the piece.
        var glyphs = piece.Face!.Shape(Text.Substring(start, length));
        return piece with { Start = start, Length = length, Glyphs = glyphs, Width = glyphs.Width * piece.Size };
    }

    void EndLine(int first, int count)
    {
        int start = count > 0 ? _pieces[first].Start : _lines.Count > 0 ? _lines[^1].End : 0;
        int last = first + count - 1;
        while (last > first && (_pieces[last].IsSpace || _pieces[last].IsNewLine)) last--; // they hang over the edge
        float size = _shape.Size, x = 0;
        TextDirection.Order(CollectionsMarshal.AsSpan(_pieces).Slice(first, Math.Max(0, last - first + 1)), ref x);
        float width = x;
        for (int i = first; i < first + count; i++)
        {
            size = Math.Max(size, _pieces[i].Size);
            // Hanging spaces and newlines are placed behind the line's width, which leaves them
            // out.
            _pieces[i] = _pieces[i] with { Line = _lines.Count, X = i > last ? x : _pieces[i].X };
            if (i > last) x += _pieces[i].Width;
        }
        float top = _lines.Count > 0 ? _lines[^1].Top + _lines[^1].Height : 0, height = size * _shape.LineHeight;
        int end = count > 0 ? _pieces[first + count - 1].End : start;
        // Centres the capitals: height 12, size 10 and cap height .7 put the baseline 9.5 below
        // the top, with 2.5 free on both sides.
        _lines.Add(new(first, count, start, end, width, top, height, top + (height + size * (_face?.CapHeight ?? .7f)) / 2));
    }
}
