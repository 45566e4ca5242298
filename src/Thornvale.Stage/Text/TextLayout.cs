using System.Text;

namespace Thornvale.Stage;

/// <summary>What decides about the lines of a text, besides the text itself.</summary>
readonly record struct TextShape(FontRole Font, float Size, float LineHeight, bool Wrap);

/// <summary>A stretch that is never broken, with its place: x from the left of its line, in units.</summary>
struct Piece
{
    public int Start, Length, Line;
    public TextStyle Style;
    public FontFace? Face;
    public Glyphs? Glyphs;
    public float Size, X, Width;
    public bool IsSpace, MayBreakBefore;
    /// <summary>-1 to the left, 1 to the right, 0 as its neighbours.</summary>
    public int Direction;
    public readonly int End => Start + Length;
}

/// <summary>Baselines count from the upper edge of the text, downwards.</summary>
readonly record struct TextLine(int FirstPiece, int Pieces, int Start, int End, float Width, float Top, float Height, float Baseline);

/// <summary>A text broken into lines of a width. Everything is in units and does not depend on the window.</summary>
sealed class TextLayout
{
    readonly Markup _markup;
    readonly TextShape _shape;
    readonly Fonts _fonts;
    readonly List<Piece> _pieces = [];
    readonly List<TextLine> _lines = [];
    readonly FontFace? _face;

    public TextLayout(Markup markup, TextShape shape, Fonts fonts, float width)
    {
        (_markup, _shape, _fonts) = (markup, shape, fonts);
        _face = fonts.For(shape.Font, markup.Text);
        foreach (var span in markup.Spans) Split(span);
        Break(shape.Wrap ? width : float.PositiveInfinity);
        foreach (var line in _lines) (Width, Height) = (Math.Max(Width, line.Width), line.Top + line.Height);
    }

    public string Text => _markup.Text;
    public float Width { get; }
    public float Height { get; }
    public float Size => _shape.Size;
    public IReadOnlyList<TextLine> Lines => _lines;
    public ReadOnlySpan<Piece> Pieces => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_pieces);

    /// <summary>Shrinks down to the smallest size, then wraps, then ends in dots.</summary>
    public static TextLayout Fit(Markup markup, TextShape shape, Fonts fonts, float width, float height, float smallest)
    {
        var layout = new TextLayout(markup, shape, fonts, width);
        if (layout.Fits(width, height)) return layout;
        if (shape.Size > smallest)
        {
            if (!shape.Wrap) shape = shape with { Size = Math.Max(smallest, MathF.Floor(shape.Size * width / layout.Width * 4) / 4) };
            else
            {
                float low = smallest, high = shape.Size;
                while (high - low > .5f)
                {
                    float middle = (low + high) / 2;
                    if (new TextLayout(markup, shape with { Size = middle }, fonts, width).Fits(width, height)) low = middle; else high = middle;
                }
                shape = shape with { Size = low };
            }
            layout = new(markup, shape, fonts, width);
            if (layout.Fits(width, height)) return layout;
        }
        if (!shape.Wrap)
        {
            var wrapped = new TextLayout(markup, shape with { Wrap = true }, fonts, width);
            if (wrapped.Fits(width, height)) return wrapped;
            if (wrapped._lines[0].Height * 2 <= height) shape = shape with { Wrap = true };
        }
        int from = 0, to = markup.Text.Length - 1;
        while (from < to)
        {
            int middle = (from + to + 1) / 2;
            if (new TextLayout(markup.Cut(middle), shape, fonts, width).Fits(width, height)) from = middle; else to = middle - 1;
        }
        if (from > 0 && char.IsHighSurrogate(markup.Text[from - 1])) from--;
        return new(markup.Cut(from), shape, fonts, width);
    }

    /// <summary>The height of a single line is no reason to shrink: its letters are lower than the line.</summary>
    bool Fits(float width, float height) => Width <= width + .5f && (_lines.Count <= 1 || Height <= height + _shape.Size * .2f);

    void Split(Span span)
    {
        string text = _markup.Text;
        float size = span.Style.SizeIn(_shape.Size);
        var role = span.Style.Font ?? _shape.Font;
        var whole = span.Style.Font == null ? _face : _fonts.For(role, text);
        if (span.Style.Picture != null)
        {
            var picture = _fonts.Pictures?.Invoke(span.Style.Picture);
            float width = size * 1.1f * (picture == null ? 1 : picture.Size.X / picture.Size.Y);
            _pieces.Add(new() { Start = span.Start, Length = 1, Style = span.Style, Size = size, Width = width, MayBreakBefore = MayBreak(span.Start) });
            return;
        }
        int from = span.Start, end = span.Start + span.Length;
        while (from < end)
        {
            var first = RuneAt(text, from);
            var face = whole == null ? null : _fonts.For(whole, role, first);
            bool space = IsSpace(first);
            int direction = DirectionOf(first), to = from + first.Utf16SequenceLength;
            if (first.Value != '\n')
                while (to < end && RuneAt(text, to) is var next && next.Value != '\n' && IsSpace(next) == space && !(MayBreak(to) && !space) && (whole == null || _fonts.For(whole, role, next) == face))
                {
                    int d = DirectionOf(next);
                    if (d * direction < 0) break;
                    if (d != 0) direction = d;
                    to += next.Utf16SequenceLength;
                }
            var glyphs = first.Value == '\n' ? null : face?.Shape(text[from..to]);
            _pieces.Add(new()
            {
                Start = from, Length = to - from, Style = span.Style, Face = face, Glyphs = glyphs, Size = size, Width = (glyphs?.Width ?? 0) * size,
                IsSpace = space, MayBreakBefore = MayBreak(from), Direction = direction,
            });
            from = to;
        }
    }

    void Break(float width)
    {
        int first = 0;
        while (first < _pieces.Count)
        {
            float x = 0;
            int at = first, breakAt = -1;
            bool newLine = false;
            for (; at < _pieces.Count; at++)
            {
                var piece = _pieces[at];
                if (_markup.Text[piece.Start] == '\n') { newLine = true; break; }
                if (at > first && piece.MayBreakBefore) breakAt = at;
                if (x + piece.Width > width + .5f && !piece.IsSpace)
                {
                    if (breakAt > first) at = breakAt;
                    else if (at == first && !Halve(at, width)) at++;
                    else if (at == first) at++;
                    break;
                }
                x += piece.Width;
            }
            at = Math.Max(at, first + (newLine ? 0 : 1));
            EndLine(first, at - first, newLine);
            first = at + (newLine ? 1 : 0);
        }
        if (_lines.Count == 0 || _markup.Text.EndsWith('\n')) EndLine(_pieces.Count, 0, false);
    }

    /// <summary>Breaks a word that is longer than a line, so that its beginning fits.</summary>
    bool Halve(int at, float width)
    {
        var piece = _pieces[at];
        if (piece.Glyphs is not { } glyphs) return false;
        int length = 0;
        for (int i = 0; i < glyphs.Ids.Length; i++)
        {
            float end = i + 1 < glyphs.Ids.Length ? glyphs.Places[i + 1].X : glyphs.Width;
            if (!glyphs.RightToLeft && end * piece.Size <= width && i + 1 < glyphs.Ids.Length) length = glyphs.Clusters[i + 1];
        }
        if (length <= 0) length = RuneAt(_markup.Text, piece.Start).Utf16SequenceLength;
        if (length >= piece.Length) return false;
        _pieces[at] = Part(piece, piece.Start, length);
        _pieces.Insert(at + 1, Part(piece, piece.Start + length, piece.Length - length) with { MayBreakBefore = true });
        return true;
    }

    Piece Part(Piece piece, int start, int length)
    {
        var glyphs = piece.Face!.Shape(_markup.Text.Substring(start, length));
        return piece with { Start = start, Length = length, Glyphs = glyphs, Width = glyphs.Width * piece.Size };
    }

    void EndLine(int first, int count, bool newLine)
    {
        int start = count > 0 ? _pieces[first].Start : _lines.Count > 0 ? _lines[^1].End : 0;
        int last = first + count - 1;
        while (last > first && _pieces[last].IsSpace) last--;
        float size = _shape.Size, x = 0;
        TextDirection.Order(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_pieces).Slice(first, Math.Max(0, last - first + 1)), ref x);
        float width = x;
        for (int i = first; i < first + count; i++)
        {
            size = Math.Max(size, _pieces[i].Size);
            _pieces[i] = _pieces[i] with { Line = _lines.Count, X = i > last ? x : _pieces[i].X };
            if (i > last) x += _pieces[i].Width;
        }
        float top = _lines.Count > 0 ? _lines[^1].Top + _lines[^1].Height : 0, height = size * _shape.LineHeight;
        int end = (count > 0 ? _pieces[first + count - 1].End : start) + (newLine ? 1 : 0);
        _lines.Add(new(first, count, start, end, width, top, height, top + (height + size * (_face?.CapHeight ?? .7f)) / 2));
    }

    /// <summary>Where a character begins: its line and its distance from the left.</summary>
    public (int Line, float X) PlaceOf(int index)
    {
        for (int l = 0; l < _lines.Count; l++)
        {
            var line = _lines[l];
            if (index >= line.End && l < _lines.Count - 1) continue;
            float x = 0;
            for (int i = line.FirstPiece; i < line.FirstPiece + line.Pieces; i++)
            {
                var p = _pieces[i];
                if (index >= p.Start && index < p.End) return (l, p.X + Offset(p, index - p.Start));
                if (index >= p.End) x = p.Glyphs?.RightToLeft == true ? p.X : p.X + p.Width;
            }
            return (l, x);
        }
        return (0, 0);
    }

    /// <summary>The character boundary nearest to a point of a line.</summary>
    public int IndexAt(int line, float x)
    {
        var l = _lines[Math.Clamp(line, 0, _lines.Count - 1)];
        int end = l.End > l.Start && Text[l.End - 1] == '\n' ? l.End - 1 : l.End, best = l.Start;
        float nearest = float.PositiveInfinity;
        for (int i = l.Start; i <= end; i++)
        {
            if (i > 0 && i < Text.Length && char.IsLowSurrogate(Text[i])) continue;
            float at = i == end && line < _lines.Count - 1 ? l.Width : PlaceOf(i).X, distance = Math.Abs(at - x);
            if (distance < nearest) (nearest, best) = (distance, i);
        }
        return best;
    }

    static float Offset(in Piece p, int index)
    {
        if (p.Glyphs is not { } g) return 0;
        // Letters that share a glyph share its width.
        int before = 0, after = p.Length;
        float x = 0, next = g.Width;
        for (int i = 0; i < g.Ids.Length; i++)
        {
            if (g.Clusters[i] <= index && g.Clusters[i] >= before) (before, x) = (g.Clusters[i], g.RightToLeft ? RightOf(g, i) : g.Places[i].X);
            if (g.Clusters[i] > index && g.Clusters[i] <= after) (after, next) = (g.Clusters[i], g.RightToLeft ? RightOf(g, i) : g.Places[i].X);
        }
        if (g.RightToLeft && after == p.Length) next = 0;
        return (x + (next - x) * (index - before) / Math.Max(1, after - before)) * p.Size;
    }

    static float RightOf(Glyphs g, int i) => i + 1 < g.Ids.Length ? g.Places[i + 1].X : g.Width;

    bool MayBreak(int at)
    {
        if (at == 0) return false;
        string text = _markup.Text;
        char before = text[at - 1], here = text[at];
        return !char.IsWhiteSpace(here) && (before == ' ' || before == '-' && char.IsLetter(here) || IsIdeograph(before) || IsIdeograph(here) && !char.IsPunctuation(here) && !IsOpening(before));
    }

    static bool IsOpening(char c) => char.GetUnicodeCategory(c) is System.Globalization.UnicodeCategory.OpenPunctuation or System.Globalization.UnicodeCategory.InitialQuotePunctuation;
    static bool IsIdeograph(char c) => c is >= '\u3040' and <= '\u30ff' or >= '\u3400' and <= '\u9fff' or >= '\uf900' and <= '\ufaff';
    static bool IsSpace(Rune r) => r.Value is ' ' or '\t' or '\u3000';
    static Rune RuneAt(string text, int index) => Rune.TryGetRuneAt(text, index, out var rune) ? rune : Rune.ReplacementChar;
    static int DirectionOf(Rune r) => TextDirection.Of(r);
}
