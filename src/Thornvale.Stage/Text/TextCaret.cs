namespace Thornvale.Stage;

/// <summary>Finds the place of a character in a text, and the character at a place.</summary>
static class TextCaret
{
    /// <summary>Where a character begins: its line and its distance from the left.</summary>
    public static (int Line, float X) PlaceOf(this TextLayout layout, int index)
    {
        int l = 0;
        while (l < layout.Lines.Count - 1 && index >= layout.Lines[l].End) l++;
        var line = layout.Lines[l];
        float x = 0;
        foreach (ref readonly var piece in layout.Pieces.Slice(line.FirstPiece, line.Pieces))
        {
            if (index >= piece.Start && index < piece.End) return (l, piece.X + Offset(piece, index - piece.Start));
            if (index >= piece.End) x = piece.Glyphs?.RightToLeft == true ? piece.X : piece.X + piece.Width;
        }
        return (l, x);
    }

    /// <summary>The character boundary nearest to a point of a line.</summary>
    public static int IndexAt(this TextLayout layout, int line, float x)
    {
        line = Math.Clamp(line, 0, layout.Lines.Count - 1);
        var (start, end) = (layout.Lines[line].Start, layout.Lines[line].End);
        if (end > start && layout.Text[end - 1] == '\n') end--;
        int best = start;
        float nearest = float.PositiveInfinity;
        for (int i = start; i <= end; i++)
        {
            if (i > 0 && i < layout.Text.Length && char.IsLowSurrogate(layout.Text[i])) continue;
            // The end of a line is also the beginning of the next one.
            float at = i == end && line < layout.Lines.Count - 1 ? layout.Lines[line].Width : layout.PlaceOf(i).X;
            if (Math.Abs(at - x) < nearest) (nearest, best) = (Math.Abs(at - x), i);
        }
        return best;
    }

    /// <summary>Letters that share a glyph share its width.</summary>
    static float Offset(in Piece piece, int index)
    {
        if (piece.Glyphs is not { } glyphs) return 0;
        float EdgeOf(int glyph) => !glyphs.RightToLeft ? glyphs.Places[glyph].X : glyph + 1 < glyphs.Ids.Length ? glyphs.Places[glyph + 1].X : glyphs.Width;
        int before = 0, after = piece.Length;
        float from = glyphs.RightToLeft ? glyphs.Width : 0, to = glyphs.RightToLeft ? 0 : glyphs.Width;
        for (int i = 0; i < glyphs.Ids.Length; i++)
        {
            int begin = glyphs.Clusters[i];
            if (begin <= index && begin >= before) (before, from) = (begin, EdgeOf(i));
            if (begin > index && begin <= after) (after, to) = (begin, EdgeOf(i));
        }
        return (from + (to - from) * (index - before) / Math.Max(1, after - before)) * piece.Size;
    }
}
