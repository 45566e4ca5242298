using System.Collections;

namespace Thornvale.Core.Shared;

/// <summary>
/// The parts of a leaderboard that are known so far. Pages arrive in any order, and the newest one wins where they overlap.
/// </summary>
public class RankingList<T>(Func<T, int> rankingPlace) : IEnumerable<T>
{
    /// <summary>Runs of entries without a hole, by place. They never overlap or touch.</summary>
    readonly List<Span> _ranking = [];

    /// <summary>How many separate runs of entries there are.</summary>
    public int Pages => _ranking.Count;

    public bool IsEmpty => _ranking.Count == 0;

    /// <summary>Adds a page: entries that follow one another without a hole. The list keeps the page itself.</summary>
    public void Add(IReadOnlyList<T> entries)
    {
        if (entries.Count == 0)
            return;
        var page = new Span(rankingPlace(entries[0]), entries);
        foreach (var span in _ranking.FindAll(span => span.Overlap(page) || span.Touch(page)))
        {
            _ranking.Remove(span);
            span.Update(page);
            page = span;
        }
        _ranking.Add(page);
        _ranking.Sort((a, b) => a.Start.CompareTo(b.Start));
    }

    public void Clear() => _ranking.Clear();

    public IEnumerator<T> GetEnumerator() => _ranking.SelectMany(span => span.Items).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    sealed class Span(int start, IReadOnlyList<T> items)
    {
        public int Start { get; private set; } = start;
        public IReadOnlyList<T> Items { get; private set; } = items;

        int End => Start + Items.Count - 1;

        public bool Overlap(Span other) => End >= other.Start && other.End >= Start;

        public bool Touch(Span other) => other.Start == End + 1 || Start == other.End + 1;

        /// <summary>Takes in the other span, which wins where both have an entry.</summary>
        public void Update(Span other)
        {
            var start = Math.Min(Start, other.Start);
            var items = new T[Math.Max(End, other.End) - start + 1];
            foreach (var span in new[] { this, other })
            {
                for (var i = 0; i < span.Items.Count; i++)
                    items[span.Start - start + i] = span.Items[i];
            }
            (Start, Items) = (start, items);
        }
    }
}
