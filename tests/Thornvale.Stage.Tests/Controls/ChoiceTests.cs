using System.Numerics;

namespace Thornvale.Stage.Tests;

public sealed class TestChoices : Component
{
    [SceneField] public Slider Slider = null!;
    [SceneField] public DropDown DropDown = null!;
}

public class ChoiceTests
{
    readonly Game _game = new Game().WithFonts();
    readonly TestChoices _choices;
    readonly List<string> _log = [];

    public ChoiceTests() => _choices = new Templates(null, typeof(ChoiceTests).Assembly).Get("TestChoices").Instantiate<TestChoices>(_game.Canvas());

    [Fact]
    public void A_slider_follows_the_pointer_in_whole_steps()
    {
        var slider = _choices.Slider;
        slider.Changed += value => _log.Add($"{value}");
        Assert.Equal(10, slider.Value);
        _game.Input.Click(new Vector2(213, 40));
        _game.Input.Down();
        _game.Input.Move(new(900, 40));
        _game.Input.Up();
        slider.SetSilently(12);
        Assert.Equal("15 20", string.Join(' ', _log));
        Assert.Equal((.2f, 80), (slider.Object.Find("handle")!.Rect.AnchorMin.X, slider.Object.Find("fill")!.Rect.Size.X));
    }

    [Fact]
    public void A_drop_down_opens_chooses_and_closes()
    {
        var drop = _choices.DropDown;
        drop.Changed += i => _log.Add(drop.Options[i]);
        drop.Options = ["one", "two", "three"];
        _game.Input.Click(drop.Object);
        Assert.True(drop.IsOpen);
        _game.Input.Click(new Vector2(200, 300 - 75)); // the second option
        Assert.Equal(("two", false, "two"), (drop.Object.Find("label")!.Get<Text>()!.Value, drop.IsOpen, Assert.Single(_log)));

        _game.Input.Click(drop.Object);
        _game.Input.KeyDown(new(Key.Down));
        _game.Input.KeyDown(new(Key.Enter));
        Assert.Equal((2, false), (drop.Selected, drop.IsOpen));
        _game.Input.Click(drop.Object);
        _game.Input.KeyDown(new(Key.Escape));
        Assert.False(drop.IsOpen);
        _game.Input.Click(drop.Object);
        _game.Input.Click(new Vector2(900, 900));
        Assert.False(drop.IsOpen);

        drop.Refused += i => _log.Add($"not {drop.Options[i]}");
        drop.Inactive = [1];
        _game.Input.Click(drop.Object);
        _game.Input.Click(new Vector2(200, 300 - 75));
        _game.Input.KeyDown(new(Key.Up));
        _game.Input.KeyDown(new(Key.Enter));
        Assert.Equal(("three", true), (drop.Options[drop.Selected], drop.IsOpen));
        Assert.Equal(["not two", "not two"], _log[^2..]);

        drop.StaysOpen = true;
        _game.Input.KeyDown(new(Key.Escape));
        _game.Input.Click(new Vector2(900, 900));
        Assert.True(drop.IsOpen);
    }
}
