using System.Numerics;

namespace Thornvale.Stage.Tests;

public class LayoutGroupTests
{
    readonly Game _game = new();

    /// <summary>Left edge and width of each child.</summary>
    static string Across(SceneObject group)
    {
        static string Place(RectTransform r) => $"{MathF.Round(r.LocalPosition.X + r.Local.X)}+{MathF.Round(r.Size.X)}";
        return string.Join(' ', group.Children.Where(c => c.ActiveSelf).Select(c => Place(c.Rect)));
    }

    SceneObject Row(Action<HorizontalGroup> set, params Component?[] children)
    {
        var row = _game.Canvas().At("row", 0, 0, 400, 100);
        for (int i = 0; i < children.Length; i++)
        {
            var child = row.At($"{i}", 0, 0, 100, 50);
            if (children[i] != null) child.Add(children[i]!);
        }
        var group = new HorizontalGroup();
        set(group);
        row.Add(group);
        _game.Collect();
        return row;
    }

    [Fact]
    public void Children_keep_their_size_unless_told_otherwise()
    {
        Assert.Equal("0+100 110+100", Across(Row(g => g.Spacing = 10, null, null)));
        Assert.Equal("95+100 205+100", Across(Row(g => (g.Spacing, g.Align) = (10, Align.Center), null, null)));
        Assert.Equal("20+170 210+170", Across(Row(g => (g.Spacing, g.Padding, g.Expand) = (20, new(20), true), null, null)));
        Assert.Equal("0+100 100+300", Across(Row(_ => { }, null, new LayoutElement { FlexibleWidth = 1 })));
        var shrinking = Row(_ => { }, new LayoutElement { PreferredWidth = 350, MinWidth = 100 }, new LayoutElement { PreferredWidth = 250, MinWidth = 0 });
        Assert.Equal("0+250 250+150", Across(shrinking));
        Assert.Equal("100+100 0+100", Across(Row(g => g.Reverse = true, null, null)));
        Assert.Equal("0+100 0+100 100+100", Across(Row(_ => { }, null, new LayoutElement { Ignore = true }, null)));
    }

    [Fact]
    public void Sizes_that_fit_the_content_follow_through_nested_groups_at_once()
    {
        var list = _game.Canvas().At("list", 0, 0, 300, 0);
        list.Add(new FitContent { Height = true });
        list.Add(new VerticalGroup { Spacing = 10, Padding = new(5), Stretch = true });
        SceneObject Inner(int rows)
        {
            var inner = list.At("inner", 0, 0, 10, 0);
            inner.Add(new FitContent { Height = true });
            inner.Add(new GridGroup { Cell = new(140, 40), Spacing = new(10) });
            for (int i = 0; i < rows * 2; i++) inner.At("cell", 0, 0, 1, 1);
            return inner;
        }
        Inner(1);
        var second = Inner(3);
        list.LayoutNow();
        Assert.Equal(new Vector2(300, 5 + 40 + 10 + 140 + 5), list.Rect.Size);
        second.Children[0].SetActive(false);
        second.Children[1].SetActive(false);
        second.LayoutNow();
        Assert.Equal(150, list.Rect.Size.Y);
        Assert.Equal(new Vector2(150, 0), second.Children[5].Rect.LocalPosition);
    }

    [Fact]
    public void An_object_takes_its_size_before_it_places_its_children()
    {
        var ribbon = _game.Canvas().At("ribbon", 0, 0, 0, 50);
        ribbon.Add(new VerticalGroup { Align = Align.Center });
        ribbon.Add(new FitContent { Width = true });
        ribbon.At("title", 0, 0, 100, 50);
        _game.Collect();
        Assert.Equal("0+100", Across(ribbon));
    }

    [Fact]
    public void Every_change_is_followed_in_the_next_frame()
    {
        _game.WithFonts();
        var outer = _game.Canvas().At("outer", 0, 0, 0, 100);
        outer.Add(new FitContent { Width = true });
        var group = outer.Add(new HorizontalGroup());
        var inner = outer.At("inner", 0, 0, 0, 50);
        inner.Add(new FitContent { Width = true });
        inner.Add(new HorizontalGroup());
        var label = inner.At("label", 0, 0, 0, 50);
        label.Add(new FitContent { Width = true });
        var text = label.Add(new Text { Value = "one", FontSize = 40 });
        var last = outer.At("last", 0, 0, 100, 50);
        float word = text.PreferredSize().X;

        void Becomes(string places, Action change)
        {
            change();
            _game.Collect();
            Assert.Equal(places, Across(outer));
        }
        Becomes($"0+{word} {word}+100", () => { });
        text.Value = "one two";
        word = text.PreferredSize().X;
        Becomes($"0+{word} {word}+100", () => { });
        Becomes($"0+{word} {word + 10}+100", () => group.Spacing = 10);
        Becomes($"0+100 110+{word}", () => last.SiblingIndex = 0);
        Becomes($"0+{word}", () => last.SetActive(false));
        Becomes($"0+{word} {word + 10}+30", () => new SceneObject("new", outer).Rect.SizeDelta = new(30, 30));
        var element = inner.Add(new LayoutElement());
        Becomes("0+200 210+30", () => element.PreferredWidth = 200);
        Assert.Equal(240, outer.Rect.Size.X);
    }
}
