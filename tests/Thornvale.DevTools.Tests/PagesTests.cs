namespace Thornvale.DevTools.Tests;

/// <summary>The pages that developers find in the gallery.</summary>
public sealed class PagesTests : IDisposable
{
    readonly RunningGame _game = new();

    void Open(string page) => _game.Game.Loop.Run(() => _game.Gallery.Show(page));

    void Press(params Key[] keys)
    {
        foreach (var key in keys)
        {
            _game.Game.Input.KeyDown(new(key));
            _game.Run(1);
        }
    }

    string[] Rows => [.. _game.Shown<PsvTestItemPresenter>().OrderByDescending(row => row.Rect.WorldBox.Y).ThenBy(row => row.Rect.WorldBox.X)
        .Select(row => row.Object.GetAllInChildren<Text>().Single().Value)];

    [Theory]
    [InlineData("PvTestGallery")]
    [InlineData("PvTestGridGallery")]
    [InlineData("PvTestNoAnimGallery")]
    public void Items_come_go_move_and_change_by_keys(string page)
    {
        Open(page);
        Press(Key.R, Key.E, Key.F);
        Assert.Equal(["Item 1", "Item 3", "Item 2", "Item 4"], Rows);
        Press(Key.D, Key.R, Key.Q);
        Assert.Empty(Rows);
        Press(Key.W, Key.O);
        Assert.Equal(4, Rows.Length);
        if (page != "PvTestGridGallery") return;
        Press(Key.D, Key.D2);
        Assert.Equal(4, Rows.Length);
        Press(Key.D1);
        Assert.Equal(["Item 1", "Item 4"], Rows);
    }

    [Fact]
    public void Rows_are_as_high_as_their_texts_also_in_a_narrower_list()
    {
        Open("PvTestVarHeightGallery");
        Press(Key.F);
        float Highest() => _game.Shown<PsvTestItemPresenter>().Max(row => row.Rect.Size.Y);
        var before = Highest();
        Assert.True(before > 2 * _game.Shown<PsvTestItemPresenter>().Min(row => row.Rect.Size.Y) - 24);
        Press(Key.P);
        Assert.True(Highest() > before);
    }

    [Fact]
    public void Rows_grow_with_the_lists_in_them()
    {
        Open("StTestGallery");
        Press(Key.D, Key.W, Key.R);
        Assert.Empty(_game.Shown<StSectionPresenter>());
        Press(Key.S);
        var section = Assert.Single(_game.Shown<StSectionPresenter>());
        var (height, items) = (section.Rect.Size.Y, _game.Shown<StItemPresenter>().Count());
        Press(Key.W, Key.W, Key.W, Key.W);
        Assert.Equal(items + 4, _game.Shown<StItemPresenter>().Count());
        Assert.Equal(height + 90, section.Rect.Size.Y);
        Press(Key.R, Key.S, Key.D, Key.D);
        Assert.Empty(_game.Shown<StItemPresenter>());
    }

    [Fact]
    public void Figures_can_be_moved_where_heroes_are_shown_large()
    {
        Open("AnimatorToolGallery");
        var figures = _game.Shown<Figure>().Where(figure => figure.Object.Name is "heroDetails" or "heroPreview").ToArray();
        foreach (var (field, value) in _game.Shown<DebugField>().Zip(["1.5", "50", "-20"]))
        {
            field.Value = value;
            _game.Do(() => _game.Game.Input.Click(field.Object.GetAllInChildren<DebugCell>().Single().Object));
        }
        Assert.Equal([(50f, 1.5f), (30f, 1.5f)], figures.Select(figure => (figure.Rect.AnchoredPosition.Y, figure.Rect.Scale.X)));
    }

    public void Dispose() => _game.Dispose();
}
