using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage.Tests;

public class PointerTests
{
    readonly Game _game = new();
    readonly SceneObject _canvas;
    readonly List<string> _story = new();

    public PointerTests() => _canvas = _game.Canvas();

    string Story
    {
        get
        {
            string story = string.Join(", ", _story.Where(x => !x.EndsWith("awake") && !x.EndsWith(" on") && !x.EndsWith("update")));
            _story.Clear();
            return story;
        }
    }

    SceneObject Plate(SceneObject parent, string name, float x, float y, float w, float h)
    {
        var o = parent.At(name, x, y, w, h);
        o.Image(SKColors.Red);
        o.Add(new Probe { Story = _story });
        return o;
    }

    void Frame(float dt = .02f)
    {
        _game.Loop.Step(dt);
        _game.Collect();
    }

    [Fact]
    public void A_press_goes_to_the_nearest_handler_above_what_is_hit()
    {
        var button = Plate(_canvas, "button", 100, 100, 300, 100);
        button.At("icon", 10, 10, 50, 50).Image(SKColors.Blue);
        _game.Input.Click(new Vector2(120, 120));
        Assert.Equal("button enter, button down, button up, button click", Story);
        _game.Input.Click(new Vector2(900, 900));
        Assert.Equal("button exit", Story);

        _game.Input.Move(new(120, 120));
        _game.Input.Down();
        _game.Input.Move(new(900, 900));
        _game.Input.Up();
        Assert.Equal("button enter, button down, button exit, button up", Story); // let go elsewhere: no click
    }

    [Fact]
    public void What_covers_or_locks_an_object_keeps_the_pointer_from_it()
    {
        var below = Plate(_canvas, "below", 0, 0, 500, 500);
        var cover = Plate(_canvas, "cover", 0, 0, 500, 500);
        cover.Get<Image>()!.Alpha = 0; // transparent and still there
        Frame();
        Assert.Equal([cover, below], _game.Input.ObjectsAt(new(50, 50)));

        var group = cover.Add<CanvasGroup>();
        group.Alpha = 0;
        Frame();
        Assert.Equal(cover, _game.Input.ObjectAt(new(50, 50)));
        group.BlocksRaycasts = false;
        Frame();
        Assert.Equal(below, _game.Input.ObjectAt(new(50, 50)));
        _canvas.Get<Canvas>()!.Input = false;
        Frame();
        Assert.Null(_game.Input.ObjectAt(new(50, 50)));
    }

    [Fact]
    public void Two_clicks_in_one_slow_frame_do_not_press_a_button_that_has_gone()
    {
        var button = Plate(_canvas, "button", 0, 0, 500, 500).Add<Button>();
        int clicks = 0;
        button.Clicked += () =>
        {
            clicks++;
            _canvas.Get<Canvas>()!.Input = false;
        };
        Frame();
        _game.Input.Move(new(50, 50));
        for (int i = 0; i < 2; i++)
        {
            _game.Input.Down();
            _game.Input.Up();
        }
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_double_click_does_not_press_what_its_first_click_has_brought()
    {
        var (shop, back) = (Plate(_canvas, "shop", 0, 0, 500, 500).Add<Button>(), Plate(_canvas, "back", 0, 0, 500, 500).Add<Button>());
        int visits = 0;
        back.Clicked += () => back.Object.SetActive(false);
        shop.Clicked += () => visits++;
        _game.Input.Click(new Vector2(50, 50));
        Frame(.2f);
        _game.Input.Click(new Vector2(50, 50));
        Assert.Equal(0, visits);
        Frame(.3f);
        for (int i = 0; i < 3; i++) _game.Input.Click(new Vector2(50, 50)); // as fast as he likes
        Assert.Equal(3, visits);
    }

    sealed class DragProbe(List<string> story) : Component, IBeginDrag, IDrag, IEndDrag, IDrop, ILongPress
    {
        public float LongPressSeconds => .5f;
        public bool OnLongPress(PointerEvent e) { story.Add("long press"); return true; }
        public void OnBeginDrag(PointerEvent e) => story.Add("begin");
        public void OnDrag(PointerEvent e) => story.Add($"drag {e.Delta.X}");
        public void OnEndDrag(PointerEvent e) => story.Add(e.Cancelled ? "cancelled" : "end");
        public void OnDrop(PointerEvent e) => story.Add($"{e.Dragged?.Name} dropped on {Object.Name}");
    }

    [Fact]
    public void A_drag_begins_after_a_little_way_and_spends_the_press()
    {
        var list = Plate(_canvas, "list", 0, 0, 500, 500);
        list.Add(new DragProbe(_story));
        Plate(list, "row", 0, 0, 500, 100);
        var target = Plate(_canvas, "target", 600, 0, 300, 300);
        target.Add(new DragProbe(_story));
        Frame();
        _game.Input.Move(new(50, 50));
        _game.Input.Down();
        _game.Input.Move(new(55, 50));
        Assert.Equal("list enter, row enter, row down", Story);
        _game.Input.Move(new(80, 50));
        Assert.Equal("row up, begin, drag 25", Story);
        _game.Input.Move(new(700, 50));
        _game.Input.Up();
        Assert.Equal("row exit, list exit, target enter, drag 620, list dropped on target, end", Story);

        _game.Input.Move(new(50, 50));
        _game.Input.Down();
        _game.Input.Move(new(100, 50));
        _ = Story;
        _game.Input.KeyDown(new(Key.Escape));
        Assert.Equal("cancelled", Story);
        _game.Input.Up();
        Assert.Equal("", Story);
    }

    [Fact]
    public void A_long_press_spends_the_click_and_a_press_ends_with_its_object()
    {
        var o = Plate(_canvas, "o", 0, 0, 500, 500);
        o.Add(new DragProbe(_story));
        Frame();
        _game.Input.Move(new(50, 50));
        _game.Input.Down();
        _ = Story;
        for (int i = 0; i < 60; i++) Frame();
        _game.Input.Up();
        Assert.Equal("long press, o up", Story);

        _game.Input.Down();
        _game.Input.Move(new(100, 50));
        _ = Story;
        o.SetActive(false);
        Frame();
        Assert.Equal("o off, o up, cancelled", Story);
        _game.Input.Up();
        Assert.Empty(_game.Log().Errors);
    }
}
