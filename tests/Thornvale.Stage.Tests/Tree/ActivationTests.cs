namespace Thornvale.Stage.Tests;

public class ActivationTests
{
    readonly Game _game = new();
    readonly List<string> _story = new();

    Probe Add(SceneObject o, Action<string>? on = null) => o.Add(new Probe { Story = _story, On = on });
    string Story { get { string s = string.Join(", ", _story); _story.Clear(); return s; } }

    [Fact]
    public void Parents_come_first_and_only_what_is_active_awakes()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent);
        var asleep = new SceneObject("asleep", parent);
        asleep.SetActive(false);
        foreach (var o in new[] { child, asleep, parent }) Add(o);
        Assert.Equal("", Story);

        var scene = _game.NewScene("a");
        scene.AddRoot(parent);
        Assert.Equal("parent awake, parent on, child awake, child on", Story);
        parent.SetActive(false);
        asleep.SetActive(true);
        Assert.Equal("parent off, child off", Story);
        parent.SetActive(true);
        Assert.Equal("parent on, child on, asleep awake, asleep on", Story);
        _game.NewScene("b").AddRoot(child);
        Assert.Equal("", Story); // stays active on the way
        scene.Unload();
        Assert.Equal("parent off, asleep off, parent end, asleep end", Story);
        _game.Loop.Step(.1f);
        Assert.Equal("child update", Story);
        Assert.Empty(_game.Log().Errors);
    }

    [Fact]
    public void The_tree_may_change_in_callbacks()
    {
        var parent = new SceneObject("parent");
        SceneObject first = new("first", parent), second = new("second", parent), third = new("third", parent);
        Add(first, what => { if (what == "on") first.Destroy(); });
        Add(second, what => { if (what == "on") { third.SetActive(false); Add(new SceneObject("new", parent)); } });
        Add(third);
        _game.NewScene("a").AddRoot(parent);
        Assert.Equal("first awake, first on, first off, first end, second awake, second on, new awake, new on", Story);
        Assert.Equal(["second", "third", "new"], parent.Children.Select(c => c.Name));
    }

    [Fact]
    public void A_component_that_throws_is_logged_with_its_place_and_the_rest_goes_on()
    {
        var parent = new SceneObject("parent");
        Add(new SceneObject("bad", parent), what => { if (what is "on" or "update") throw new InvalidOperationException("oops"); });
        Add(new SceneObject("good", parent));
        _game.NewScene("a").AddRoot(parent);
        _game.Loop.Step(.1f);
        Assert.Equal("bad awake, bad on, good awake, good on, bad update, good update", Story);
        Assert.All(_game.Log().Errors, e => Assert.Equal("a/parent/bad (Probe): oops", e.Message));
        Assert.Equal(2, _game.Log().Errors.Length);
    }

    [Fact]
    public void What_a_component_awaits_is_cancelled_with_it()
    {
        var o = _game.NewScene("a").AddRoot(new SceneObject("o"));
        var lifetime = Add(o).Lifetime;
        Assert.False(lifetime.IsCancellationRequested);
        o.Destroy();
        Assert.True(lifetime.IsCancellationRequested);
        Assert.Throws<InvalidOperationException>(() => o.SetParent(null));
    }
}
