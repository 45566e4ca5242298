using SkiaSharp;
namespace Thornvale.Stage.Tests.Input;

public class PointerTests
{
    readonly Game _game = new();

    [Fact]
    public void A_click_goes_to_the_nearest_handler_above_what_is_hit()
    {
        var button = _game.Canvas().At("button", 100, 100, 300, 100);
        var probe = button.Add<Probe>();
        button.At("icon", 10, 10, 50, 50).Image(SKColors.Red);
        _game.Input.Click(new System.Numerics.Vector2(120, 120));
        _game.Input.Click(new System.Numerics.Vector2(300, 150)); // nothing is drawn there
        Assert.Equal(["button awake", "button on", "button enter", "button down", "button up", "button click", "button exit"], probe.Story);
    }
}
