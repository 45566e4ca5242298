using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>The areas in which two frames differ: pixels are marked on a grid, and marked cells are joined into few rectangles.</summary>
sealed class Damage
{
    const int Cell = 32;
    /// <summary>Each rectangle walks the draw list again, so many or large ones are worth less than one whole redraw.</summary>
    const float Whole = .7f, EachRectangle = .01f;

    readonly List<SKRectI> _areas = new();
    ulong[] _cells = [];
    int _words, _rows;
    SKRectI _screen;

    public List<SKRectI> Areas => _areas;

    public void All(SKRectI screen)
    {
        _areas.Clear();
        _areas.Add(screen);
    }

    public void Find(DrawList now, DrawList before, SKRectI screen)
    {
        _areas.Clear();
        Begin(screen);
        if (now.Count == before.Count)
        {
            for (int i = 0; i < now.Count; i++) if (!now[i].Same(before[i])) { Mark(now[i].Visible); Mark(before[i].Visible); }
        }
        else
        {
            // Items came or went: all between the common head and the common tail.
            int head = 0, a = now.Count - 1, b = before.Count - 1;
            while (head <= a && head <= b && now[head].Same(before[head])) head++;
            while (a >= head && b >= head && now[a].Same(before[b])) { a--; b--; }
            for (int i = head; i <= a; i++) Mark(now[i].Visible);
            for (int i = head; i <= b; i++) Mark(before[i].Visible);
        }
        Join();
        long area = 0;
        foreach (var r in _areas) area += (long)r.Width * r.Height;
        if (area / (float)(screen.Width * (long)screen.Height) + _areas.Count * EachRectangle > Whole) All(screen);
    }

    void Begin(SKRectI screen)
    {
        _screen = screen;
        _words = (screen.Width + Cell * 64 - 1) / (Cell * 64);
        _rows = (screen.Height + Cell - 1) / Cell;
        if (_cells.Length < _words * _rows) _cells = new ulong[_words * _rows]; else Array.Clear(_cells, 0, _words * _rows);
    }

    void Mark(SKRectI r)
    {
        if (r.IsEmpty) return;
        int left = r.Left / Cell, right = (r.Right - 1) / Cell;
        for (int word = left / 64; word <= right / 64; word++)
        {
            ulong run = Run(Math.Max(left - word * 64, 0), Math.Min(right - word * 64, 63));
            for (int y = r.Top / Cell; y <= (r.Bottom - 1) / Cell; y++) _cells[y * _words + word] |= run;
        }
    }

    static ulong Run(int from, int to) => (to - from == 63 ? ulong.MaxValue : (1UL << (to - from + 1)) - 1) << from;

    void Join()
    {
        for (int y = 0; y < _rows; y++)
            for (int word = 0; word < _words; word++)
                while (_cells[y * _words + word] is var row and not 0)
                {
                    int x = BitOperations.TrailingZeroCount(row), w = BitOperations.TrailingZeroCount(~(row >> x)), h = 1;
                    ulong run = Run(x, x + Math.Min(w, 64 - x) - 1);
                    while (y + h < _rows && (_cells[(y + h) * _words + word] & run) == run) h++;
                    for (int k = 0; k < h; k++) _cells[(y + k) * _words + word] &= ~run;
                    int left = (word * 64 + x) * Cell;
                    _areas.Add(SKRectI.Intersect(_screen, new(left, y * Cell, left + w * Cell, (y + h) * Cell)));
                }
    }
}
