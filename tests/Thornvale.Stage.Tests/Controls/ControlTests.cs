using System.Numerics;

namespace Thornvale.Stage.Tests;

public class ControlTests
{
    readonly Game _game = new();
    readonly SceneObject _canvas;
    readonly List<string> _log = [];

    public ControlTests() => _canvas = _game.Canvas();

    void Pass(double seconds) { for (int i = 0; i < seconds * 50; i++) { _game.Loop.Step(.02f); _game.Collect(); } }

    T Make<T>(float x, float y, float w = 100, float h = 100) where T : Component, new() => _canvas.At(typeof(T).Name, x, y, w, h).Add<T>();

    void Drag(Vector2 from, Vector2 to)
    {
        _game.Collect();
        _game.Input.Move(from);
        _game.Input.Down();
        for (int i = 1; i <= 5; i++) _game.Input.Move(Vector2.Lerp(from, to, i / 5f));
    }

    [Fact]
    public void A_button_tells_clicks_and_gives_way_while_it_is_pressed()
    {
        var button = Make<Button>(100, 100, 40, 40);
        button.Clicked += () => _log.Add("click");
        _game.Input.Click(new Vector2(90, 120)); // beside the drawing, within a fingertip
        Pass(.3);
        Assert.Equal((1, 1), (_log.Count, button.Rect.Scale.X));
        _game.Input.Down();
        Pass(.1);
        Assert.Equal(.95f, button.Rect.Scale.X);
        _game.Input.Up();
        button.Interactable = false;
        _game.Input.Click(button.Object);
        button.Interactable = true;
        _canvas.Add<CanvasGroup>().Interactable = false;
        _game.Input.Click(button.Object);
        Assert.Equal(2, _log.Count);
    }

    [Theory]
    [InlineData(100, true, true)]
    [InlineData(100, false, false)]
    [InlineData(1900, true, false)] // it covers the screen: a click only goes on
    public void What_the_pointer_is_on_stands_in_the_light(float height, bool interactable, bool lit)
    {
        var button = Make<Button>(100, 0, h: height);
        (button.KeepLook, button.Interactable) = (true, interactable);
        button.Object.At("face", 0, 0, 100, 100).Image(new(100, 100, 100));
        using var host = new HeadlessHost(1080, 1920);
        host.Draw(_game);
        var plain = host[150, 1870];
        _game.Input.Move(new(150, 50));
        host.Draw(_game);
        Assert.Equal((lit, lit), (_game.Input.Pointed == button, host[150, 1870].Red > plain.Red));
        _game.Input.Leave();
        host.Draw(_game);
        Assert.Equal((null, plain), (_game.Input.Pointed, host[150, 1870]));
    }

    [Theory]
    [InlineData("done")]
    [InlineData("thrown")]
    [InlineData("cancelled")]
    public void A_button_takes_no_second_click_while_its_action_runs_and_is_free_whatever_happens(string end)
    {
        var button = Make<Button>(100, 100);
        var work = new TaskCompletionSource<string>();
        _game.Actions.Ended += outcome => _log.Add(outcome is Exception e ? e.Message : $"{outcome}");
        button.Subscribe(() => { _log.Add("click"); return work.Task; });
        _game.Input.Click(button.Object);
        _game.Input.Click(button.Object);
        Pass(1);
        Assert.Equal(["click"], _log);
        if (end == "done") work.SetResult(end); else if (end == "thrown") work.SetException(new IOException(end)); else work.SetCanceled();
        Pass(.1);
        Assert.Equal(end == "cancelled" ? ["click"] : ["click", end], _log);
        Assert.Equal(end == "thrown" ? 1 : 0, _game.Log().Errors.Length);
        _game.Input.Click(button.Object);
        Assert.Equal(2, _log.Count(entry => entry == "click"));
    }

    [Fact]
    public void Every_control_tells_its_new_value_until_the_subscription_ends()
    {
        var toggle = Make<Toggle>(0, 0);
        _game.Actions.Ended += outcome => _log.Add($"{outcome}");
        var subscriptions = new[]
        {
            toggle.Subscribe(() => _log.Add("click")),
            toggle.Subscribe(on => _log.Add($"{on}")),
            toggle.Subscribe(async on => { await Task.CompletedTask; return $"asked for {on}"; }),
        };
        _game.Input.Click(toggle.Object);
        foreach (var subscription in subscriptions) subscription.Dispose();
        _game.Input.Click(toggle.Object);
        Assert.Equal(["click", "True", "asked for True"], _log);
    }

    [Fact]
    public void A_long_press_that_is_handled_is_no_click()
    {
        var button = Make<LongPressButton>(100, 100);
        button.Clicked += () => _log.Add("click");
        void Hold() { _game.Collect(); _game.Input.Move(new(150, 150)); _game.Input.Down(); Pass(1); _game.Input.Up(); }
        Hold();
        button.LongPressed += () => _log.Add("long");
        button.Held += () => _log.Add("again");
        Hold();
        _game.Input.Click(button.Object);
        _game.Input.Down(); // at once, as to correct what was too much
        Pass(1);
        Assert.Equal(["click", "long", "again", "again", "click", "long", "again", "again"], _log);
    }

    [Fact]
    public void Of_a_group_of_toggles_one_is_on()
    {
        var group = _canvas.Add<ToggleGroup>();
        Toggle a = Make<Toggle>(0, 0), b = Make<Toggle>(200, 0);
        group.Changed += t => _log.Add(t == a ? "a" : t == b ? "b" : "none");
        _game.Input.Click(a.Object);
        _game.Input.Click(b.Object);
        _game.Input.Click(b.Object);
        Assert.Equal((false, true), (a.IsOn, b.IsOn));
        group.AllowNone = true;
        _game.Input.Click(b.Object);
        Assert.Equal(["a", "b", "none"], _log);
    }

    [Fact]
    public void A_drop_returns_unless_a_target_takes_it()
    {
        var thing = Make<Draggable>(0, 0);
        thing.Object.Image(new(0xffffffff));
        var target = Make<DropTarget>(400, 400);
        target.Object.Image(new(0xff808080));
        target.Accepts = t => t == thing;
        target.Dropped += t => t.Object.SetParent(target.Object);
        Drag(new(50, 50), new(300, 50));
        Assert.Equal(new Vector2(250, 0), thing.Rect.Position);
        _game.Input.Up();
        Pass(.3);
        Assert.Equal(Vector2.Zero, thing.Rect.AnchoredPosition);
        Drag(new(50, 50), new(450, 450));
        _game.Input.Up();
        Pass(.3);
        Assert.Same(target.Object, thing.Object.Parent);
    }

    (ScrollView View, RectTransform Content) List(float height, Action<ScrollView>? set = null)
    {
        var at = _canvas.At("view", 0, 0, 400, 400);
        var content = at.At("content", 0, 400 - height, 400, height);
        content.Rect.Pivot = new(0, 1);
        content.Rect.AnchorMin = content.Rect.AnchorMax = new(0, 1);
        content.Rect.AnchoredPosition = default;
        var view = new ScrollView { Content = content.Rect };
        set?.Invoke(view);
        return (at.Add(view), content.Rect);
    }

    [Fact]
    public void A_list_is_dragged_thrown_and_springs_back()
    {
        var (view, content) = List(2000);
        Drag(new(200, 100), new(200, 300));
        Assert.Equal(200, content.AnchoredPosition.Y);
        Pass(.04);
        view.Velocity = new(0, 1000);
        _game.Input.Up();
        Pass(1);
        Assert.InRange(content.AnchoredPosition.Y, 400, 900);
        view.NormalizedPosition = new(0, 1);
        view.StopMoving();
        Drag(new(200, 300), new(200, 100));
        Assert.InRange(content.AnchoredPosition.Y, -150, -50); // heavier than the pointer
        _game.Input.Up();
        Pass(2);
        Assert.Equal(0, content.AnchoredPosition.Y, .01f);
    }

    [Fact]
    public void A_list_clips_along_its_own_way_only()
    {
        var (_, content) = List(2000);
        content.Object.At("badge", 380, 1700, 60, 60).Image(new(0xffffffff));
        content.Object.At("above", 300, 2010, 60, 60).Image(new(0xffffffff));
        _game.Collect();
        Assert.Equal(("badge", null), (_game.Input.ObjectAt(new(430, 110))?.Name, _game.Input.ObjectAt(new(330, 430))?.Name));
    }

    [Theory]
    [InlineData(2000, 0, 1600)]
    [InlineData(2000, .5, 800)]
    [InlineData(2000, 1, 0)]
    [InlineData(200, 0, 0)]
    public void A_list_shows_the_part_it_is_told(float height, float position, float offset)
    {
        var (view, content) = List(height);
        view.NormalizedPosition = new(0, position);
        Assert.Equal(offset, content.AnchoredPosition.Y);
        Assert.Equal(height > 400 ? position : 1, view.NormalizedPosition.Y);
    }

    sealed class Chat : Component
    {
        protected override void Awake()
        {
            var view = Object.Children[0].Get<ScrollView>()!;
            for (int i = 0; i < 20; i++) view.Content.Object.At($"{i}", 0, 0, 400, 100);
            view.NormalizedPosition = default;
        }
    }

    [Fact]
    public void A_list_can_be_scrolled_to_its_end_while_it_is_filled()
    {
        var chat = new SceneObject("chat");
        var at = chat.At("view", 0, 0, 400, 400);
        var content = at.At("content", 0, 0, 400, 0);
        content.Rect.Pivot = content.Rect.AnchorMin = content.Rect.AnchorMax = new(0, 1);
        content.Add(new FitContent { Height = true });
        content.Add<VerticalGroup>();
        at.Add(new ScrollView { Content = content.Rect });
        chat.Add<Chat>();
        chat.SetParent(_canvas);
        Pass(.1);
        Assert.Equal((2000, 1600), (content.Rect.Size.Y, content.Rect.AnchoredPosition.Y));
    }

    [Fact]
    public void Small_content_can_rest_in_the_middle()
    {
        var (_, content) = List(100, view => view.Centered = true);
        Pass(2);
        Assert.Equal(-150, content.AnchoredPosition.Y, .1f);
    }

    [Fact]
    public void The_wheel_adds_up_and_stops_at_the_end()
    {
        var (_, content) = List(1000);
        _game.Collect();
        _game.Input.Move(new(200, 200));
        _game.Input.Wheel(new(0, -1));
        _game.Input.Wheel(new(0, -1));
        Pass(.3);
        Assert.Equal(320, content.AnchoredPosition.Y);
        for (int i = 0; i < 5; i++) _game.Input.Wheel(new(0, -1));
        Pass(.3);
        Assert.Equal(600, content.AnchoredPosition.Y);
    }

    [Fact]
    public void A_row_in_a_list_leaves_the_other_direction_to_the_list()
    {
        var (_, list) = List(2000);
        var inner = list.Object.At("row", 0, 1700, 400, 200);
        var row = inner.At("content", 0, 0, 900, 200);
        inner.Add(new ScrollView { Content = row.Rect, Horizontal = true, Vertical = false });
        Drag(new(200, 200), new(190, 300));
        _game.Input.Up();
        Assert.Equal((0, 100), (row.Rect.AnchoredPosition.X, list.AnchoredPosition.Y));
        Drag(new(200, 300), new(100, 310));
        Assert.Equal(-100, row.Rect.AnchoredPosition.X);
        _game.Input.Up();
        Pass(2);
        var (before, at) = (list.AnchoredPosition.Y, row.Rect.AnchoredPosition.X);
        _game.Input.Wheel(new(0, -1));
        Pass(.3);
        Assert.Equal((before + 160, at), (list.AnchoredPosition.Y, row.Rect.AnchoredPosition.X));
    }

    [Fact]
    public void A_snapping_row_rests_with_an_item_in_its_middle()
    {
        var (view, content) = List(400, v => (v.Horizontal, v.Vertical, v.Snap) = (true, false, true));
        content.SizeDelta = new(1600, 400);
        for (int i = 0; i < 8; i++) content.Object.At($"{i}", i * 200, 0, 200, 400);
        Drag(new(300, 100), new(50, 100));
        _game.Input.Up();
        Pass(.5);
        Assert.Equal(-300, content.AnchoredPosition.X);
        view.ScrollTo(content.Object.Children[7].Rect);
        Pass(.5);
        Assert.Equal(-1200, content.AnchoredPosition.X);
    }
}
