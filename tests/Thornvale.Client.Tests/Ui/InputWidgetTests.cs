using System.Numerics;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Stage;

namespace Thornvale.Client.Tests.Ui;

public class InputWidgetTests
{
    static readonly Vector2 Middle = new(Game.Width / 2, Game.Height / 2);
    readonly Game _game = new();
    readonly List<string> _heard = [];

    public InputWidgetTests()
    {
        var root = new Templates(null, typeof(SwipeDetector).Assembly, typeof(InputWidgetTests).Assembly).Get("TestInput").Instantiate(null);
        _game.NewScene("Input").AddRoot(root);
        var button = root.GetInChildren<LongPressButton>()!;
        button.Clicked += () => _heard.Add("click");
        button.LongPressed += () => _heard.Add("press");
        button.Held += () => _heard.Add("again");
        var swipe = root.GetInChildren<SwipeDetector>()!;
        swipe.OnSwipeLeft += () => _heard.Add("left");
        swipe.OnSwipeRight += () => _heard.Add("right");
        swipe.OnCancel += () => _heard.Add("stay");
        Wait(.1);
    }

    void Wait(double seconds)
    {
        using var host = new HeadlessHost(540, 960);
        _game.Loop.Run(() => _game.Loop.Delay(seconds));
        host.Draw(_game);
    }

    [Theory]
    [InlineData(.2, "click")]
    [InlineData(1, "press again again")]
    public void A_long_press_is_no_click(double seconds, string heard)
    {
        _game.Input.Move(Middle);
        _game.Input.Down();
        Wait(seconds);
        _game.Input.Up();
        Wait(.1);
        Assert.Equal(heard, string.Join(' ', _heard));
        _heard.Clear();
        _game.Input.Click(Middle);
        Assert.Equal(["click"], _heard);
    }

    [Theory]
    [InlineData(-150, "left")]
    [InlineData(-90, "stay")]
    [InlineData(150, "right")]
    public void A_swipe_goes_far_enough_or_not_at_all(float way, string heard)
    {
        _game.Input.Move(Middle);
        _game.Input.Down();
        _game.Input.Move(Middle + new Vector2(Math.Sign(way) * 15, 0));
        _game.Input.Move(Middle + new Vector2(way, 0));
        _game.Input.Up();
        Assert.Equal([heard], _heard);
    }
}
