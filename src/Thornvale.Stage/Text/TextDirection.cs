using System.Text;

namespace Thornvale.Stage;

/// <summary>Arabic and Hebrew run to the left, also within other texts; numbers in them run to the right.</summary>
static class TextDirection
{
    public static int Of(Rune r) => r.Value switch
    {
        >= 0x590 and <= 0x65f or >= 0x66a and <= 0x6ef or >= 0x6fa and <= 0x8ff or >= 0xfb1d and <= 0xfdff or >= 0xfe70 and <= 0xfefc => -1,
        _ => Rune.IsLetterOrDigit(r) ? 1 : 0,
    };

    /// <summary>Gives the pieces of a line their places, beginning at x.</summary>
    public static void Order(Span<Piece> line, ref float x)
    {
        int main = 1;
        bool mixed = false;
        for (int i = line.Length - 1; i >= 0; i--)
        {
            if (line[i].Direction < 0) mixed = true;
            if (line[i].Direction != 0) main = line[i].Direction;
        }
        if (!mixed)
        {
            for (int i = 0; i < line.Length; i++) Put(ref line[i], ref x);
            return;
        }
        // Runs of one direction; what has none goes with equal neighbours, otherwise with the line.
        var runs = new List<(int From, int To, int Direction)>();
        for (int i = 0; i < line.Length;)
        {
            int to = i, direction = Resolved(line, i, main);
            while (to < line.Length && Resolved(line, to, main) == direction) to++;
            runs.Add((i, to, direction));
            i = to;
        }
        if (main < 0) runs.Reverse();
        foreach (var (from, to, direction) in runs)
            if (direction > 0) for (int i = from; i < to; i++) Put(ref line[i], ref x);
            else for (int i = to - 1; i >= from; i--) Put(ref line[i], ref x);
    }

    static int Resolved(Span<Piece> line, int i, int main)
    {
        if (line[i].Direction != 0) return line[i].Direction;
        int before = i, after = i;
        while (before >= 0 && line[before].Direction == 0) before--;
        while (after < line.Length && line[after].Direction == 0) after++;
        return before >= 0 && after < line.Length && line[before].Direction == line[after].Direction ? line[before].Direction : main;
    }

    static void Put(ref Piece piece, ref float x)
    {
        piece.X = x;
        x += piece.Width;
    }
}
