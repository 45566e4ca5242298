using System.Numerics;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Tests.Ui;

public class VisualStateTests
{
    [Fact]
    public void Every_part_takes_the_look_that_it_has_for_a_state()
    {
        var game = new Game();
        var templates = new Templates(null, typeof(VisualStateChangerRoot).Assembly, typeof(VisualStateTests).Assembly);
        var root = templates.Get("TestStates").Instantiate<VisualStateChangerRoot>(null);
        game.NewScene("States").AddRoot(root.Object);
        var parts = root.Object.Children;

        root.ChangeState(VisualState.INACTIVE, isImmediate: false);
        game.Loop.Run(() => game.Loop.Delay(1));
        Assert.Equal(Palette.TextOff, parts[0].Children[0].Get<Image>()!.Color);
        Assert.Equal(new Vector2(0, -20), parts[1].Rect.AnchoredPosition);
        Assert.Equal([false, true], parts[2].Children.Select(part => part.Active));

        root.ChangeState(VisualState.ACTIVE, isImmediate: false);
        root.ChangeState(VisualState.INACTIVE, isImmediate: true); // overtakes the slow one
        game.Loop.Run(() => game.Loop.Delay(1));
        Assert.Equal(Palette.TextOff, parts[0].Children[0].Get<Image>()!.Color);

        root.ChangeState(VisualState.AVAILABLE, isImmediate: true);
        game.Loop.Run(() => game.Loop.Delay(.1));
        Assert.Equal([false, true], parts[2].Children.Select(part => part.Active));
    }
}
