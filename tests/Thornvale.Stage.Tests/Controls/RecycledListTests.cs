using CsCheck;

namespace Thornvale.Stage.Tests;

public class RecycledListTests
{
    readonly Game _game = new();
    int _made;

    T New<T>(SceneObject parent, float width, float height) where T : RecycledList, new()
    {
        var list = parent.At(typeof(T).Name, 0, 0, width, height).Add<T>();
        list.SetViews(new Views(this, list.Object));
        return list;
    }

    sealed class Views(RecycledListTests test, SceneObject home) : IListViews
    {
        readonly Stack<SceneObject> _free = [];

        public RectTransform Show(object item)
        {
            if (!_free.TryPop(out var view))
            {
                test._made++;
                view = new SceneObject("", home);
            }
            view.SetActive(true);
            view.Name = $"{item}";
            return view.Rect;
        }

        public void Refresh(RectTransform view, object before, object now)
        {
            Assert.Equal(before.GetType(), now.GetType());
            view.Object.Name = $"{now}";
        }

        public void Release(RectTransform view, object item) { view.Object.SetActive(false); _free.Push(view.Object); }
    }

    static string Shown(RecycledList list) =>
        string.Join(" ", list.Content.Object.Children.Where(c => c.ActiveSelf).OrderByDescending(c => c.Rect.AnchoredPosition.Y).Select(c => c.Name));

    void Run(Func<Task> work)
    {
        _game.Loop.Run(work);
        Assert.Empty(_game.Log().Errors);
    }

    [Fact]
    public void A_hidden_list_builds_nothing() => Run(async () =>
    {
        var list = New<RecycledRows>(_game.Canvas(), 400, 500);
        list.Length = 100;
        list.SetContent([.. Enumerable.Range(0, 50)], i => i);
        await _game.Loop.NextFrame();
        int made = _made;
        list.Object.SetActive(false);
        list.SetContent([.. Enumerable.Range(0, 50).Reverse()], i => i);
        Assert.Equal(made, _made);
    });

    [Fact]
    public void Only_what_is_in_sight_is_built_and_used_again() => Run(async () =>
    {
        var list = New<RecycledRows>(_game.Canvas(), 400, 500);
        (list.Length, list.Gap) = (90, 10);
        list.SetContent([.. Enumerable.Range(0, 5000)], i => i);
        for (int i = 0; i <= 100; i++)
        {
            list.ScrollTo(i * 49);
            await _game.Loop.NextFrame();
        }
        Assert.NotNull(list.GetView(4900));
        Assert.Null(list.GetView(0));
        Assert.InRange(_made, 5, 16);
    });

    [Fact]
    public void Items_that_stay_keep_their_views_and_glide_while_others_come_and_go() => Run(async () =>
    {
        var list = New<RecycledRows>(_game.Canvas(), 400, 500);
        list.SetContent(["A", "B", "C"], s => s);
        await _game.Loop.Delay(1);
        var (a, c) = (list.GetView("A"), list.GetView("C")!);
        float top = a!.AnchoredPosition.Y;

        list.SetContent(["C", "A", "D"], s => s);
        await _game.Loop.Delay(.1);
        Assert.Same(c, list.GetView("C"));
        Assert.InRange(c.AnchoredPosition.Y, top - 256, top - 1);
        await _game.Loop.Delay(1);
        Assert.Equal("C A D", Shown(list));
        Assert.Equal(top, c.AnchoredPosition.Y, .1f);

        Assert.Throws<ArgumentException>(() => list.SetContent(["E", "E"], s => s));
        Assert.Equal("C A D", Shown(list));
    });

    [Fact]
    public void An_item_that_has_become_something_else_gets_another_view() => Run(async () =>
    {
        var list = New<RecycledRows>(_game.Canvas(), 400, 500);
        list.Length = 90;
        list.SetContent<object>([1, 2], item => $"{item}");
        await _game.Loop.NextFrame();
        list.SetContent<object>([1, "2"], item => $"{item}");
        await _game.Loop.NextFrame();
        Assert.Equal("1 2", Shown(list));
    });

    [Fact]
    public void A_list_in_a_row_builds_what_the_outer_one_shows() => Run(async () =>
    {
        var window = _game.Canvas().At("outer", 0, 0, 400, 500);
        var scroll = window.Add(new ScrollView { Content = window.At("content", 0, 0, 400, 10000).Rect });
        var grid = New<RecycledGrid>(scroll.Content.Object, 400, 100);
        (grid.Scrolls, grid.Animated, grid.Cell, grid.Spacing) = (false, false, new(100), default);
        grid.Rect.AnchorMin = grid.Rect.AnchorMax = grid.Rect.Pivot = new(0, 1);
        grid.SetContent([.. Enumerable.Range(0, 400)], i => i);
        await _game.Loop.NextFrame();
        Assert.Equal(10000, grid.Rect.Size.Y);
        Assert.Null(grid.GetView(200));
        scroll.NormalizedPosition = new(0, .5f);
        await _game.Loop.Delay(.1);
        Assert.NotNull(grid.GetView(200));
        Assert.Null(grid.GetView(0));
    });

    [Fact]
    public void A_list_stays_where_the_player_was_and_begins_anew_with_wholly_other_items() => Run(async () =>
    {
        var list = New<RecycledRows>(_game.Canvas(), 400, 500);
        list.SetContent([.. Enumerable.Range(0, 40)], i => i);
        list.ScrollTo(20);
        list.SetContent([.. Enumerable.Range(1, 40)], i => i);
        Assert.NotNull(list.GetView(20));
        list.SetContent([.. Enumerable.Range(100, 40)], i => i);
        await _game.Loop.NextFrame();
        Assert.Equal(1, list.ScrollView!.NormalizedPosition.Y, .01f);
        Assert.NotNull(list.GetView(100));
    });

    [Fact]
    public void A_list_at_its_end_follows_what_comes_unless_the_player_has_scrolled_away() => Run(async () =>
    {
        var list = New<RecycledRows>(_game.Canvas(), 400, 500);
        list.FollowEnd = true;
        list.SetContent([.. Enumerable.Range(0, 20)], i => i);
        Assert.NotNull(list.GetView(19));
        list.SetContent([.. Enumerable.Range(0, 21)], i => i);
        await _game.Loop.NextFrame();
        list.SetContent([.. Enumerable.Range(0, 22)], i => i); // while it still glides
        await _game.Loop.Delay(1);
        Assert.Equal(0, list.ScrollView!.NormalizedPosition.Y, .01f);
        list.ScrollView.NormalizedPosition = new(0, 150 / (list.ContentSize.Y - 500)); // still near
        list.SetContent([.. Enumerable.Range(0, 23)], i => i);
        await _game.Loop.Delay(1);
        Assert.Equal(0, list.ScrollView.NormalizedPosition.Y, .01f);
        list.ScrollTo(0);
        list.SetContent([.. Enumerable.Range(0, 24)], i => i);
        await _game.Loop.Delay(1);
        Assert.Equal(1, list.ScrollView.NormalizedPosition.Y, .01f);
    });

    /// <summary>Items come, go and change places while others still move, fade or scroll. In the end each one in sight has its own view, and nobody else.</summary>
    [Fact]
    public void Whatever_happens_each_item_in_sight_ends_with_its_own_view() =>
        Gen.Select(Gen.Int[0, 30].HashSet[0, 25], Gen.Int[0, 30], Gen.Int[0, 12]).Array[1, 8].Sample(steps =>
        {
            var game = new Game();
            var list = new RecycledListTests().New<RecycledRows>(game.Canvas(), 400, 300);
            (list.Length, list.Gap) = (90, 10);
            int[] items = [];
            game.Loop.Run(async () =>
            {
                foreach (var (chosen, scrollTo, frames) in steps)
                {
                    items = [.. chosen];
                    list.SetContent(items, i => i);
                    if (items.Length > 0) list.ScrollTo(items[scrollTo % items.Length], frames % 3 * .1f);
                    for (int i = 0; i < frames; i++) await game.Loop.NextFrame();
                }
                await game.Loop.Delay(2);
            });
            var top = list.Content.AnchoredPosition.Y;
            foreach (var (index, item) in items.Index())
            {
                var view = list.GetView(item);
                if (index * 100 + 90 > top && index * 100 < top + 300) Assert.NotNull(view);
                if (view != null) Assert.Equal(($"{item}", -index * 100f), (view.Object.Name, MathF.Round(view.OffsetMax.Y)));
            }
            Assert.Equal(items.Count(item => list.GetView(item) != null), list.Content.Object.Children.Count(child => child.ActiveSelf));
            Assert.Empty(game.Log().Errors);
        }, iter: 200);

    [Theory]
    [InlineData(false, Align.TopLeft, 0, "0 110 220 330")]
    [InlineData(false, Align.Top, 0, "35 145 255 365")]
    [InlineData(true, Align.TopLeft, 0, "0 133 267 400")]
    [InlineData(false, Align.TopLeft, 2, "0 110 0 110")]
    public void Cells_share_the_room_of_a_row(bool spread, Align align, int columns, string expected) => Run(async () =>
    {
        var grid = New<RecycledGrid>(_game.Canvas(), 500, 500);
        (grid.Spread, grid.Align, grid.Columns, grid.Spacing, grid.Animated) = (spread, align, columns, new(10), false);
        grid.SetContent([0, 1, 2, 3], i => i);
        await _game.Loop.NextFrame();
        Assert.Equal(expected, string.Join(" ", Enumerable.Range(0, 4).Select(i => $"{grid.GetView(i)!.OffsetMin.X:0}")));
    });

    [Theory]
    [InlineData(Align.TopLeft, 0)]
    [InlineData(Align.Left, 200)]
    [InlineData(Align.BottomLeft, 400)]
    public void Short_content_stands_where_it_should(Align align, float fromTop) => Run(async () =>
    {
        var list = New<RecycledRows>(_game.Canvas(), 400, 500);
        (list.Align, list.Length, list.Animated) = (align, 100, false);
        list.SetContent(["A"], s => s);
        await _game.Loop.NextFrame();
        Assert.Equal(-fromTop, list.GetView("A")!.OffsetMax.Y, .01f);
    });
}
