using CsCheck;
using Thornvale.Core.Shared;

namespace Thornvale.Core.Tests.Shared;

public class RankingListTests
{
    static List<(int Place, int Page)> Page(int first, int count, int page = 0) => [.. Enumerable.Range(first, count).Select(place => (place, page))];

    [Fact]
    public void Pages_grow_together()
    {
        var list = new RankingList<(int Place, int Page)>(entry => entry.Place) { Page(21, 10), Page(1, 10), Page(90, 0) };
        Assert.Equal(2, list.Pages);
        list.Add(Page(11, 10));
        Assert.Equal(1, list.Pages);
        Assert.Equal(Enumerable.Range(1, 30), list.Select(entry => entry.Place));
    }

    /// <summary>Whatever pages come, the list knows what a plain map by place would know.</summary>
    [Fact]
    public void The_newest_page_wins() =>
        Gen.Select(Gen.Int[1, 40], Gen.Int[0, 12]).List[0, 12].Sample(pages =>
        {
            var list = new RankingList<(int Place, int Page)>(entry => entry.Place);
            var expected = new SortedDictionary<int, (int, int)>();
            for (var i = 0; i < pages.Count; i++)
            {
                var page = Page(pages[i].Item1, pages[i].Item2, i);
                list.Add(page);
                page.ForEach(entry => expected[entry.Place] = entry);
            }
            Assert.Equal(expected.Values, list);
            Assert.Equal(expected.Keys.Count(place => !expected.ContainsKey(place - 1)), list.Pages);
        });
}
