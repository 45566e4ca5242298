using System.Numerics;

namespace Thornvale.Client.Tests.Ui;

public class SwipeDetectorTests
{
    [Theory]
    [InlineData(-150, "left")]
    [InlineData(-90, "stay")]
    [InlineData(150, "right")]
    [InlineData(150, "stay", true)]
    public void A_swipe_goes_far_enough_or_not_at_all(float way, string heard, bool isBrokenOff = false)
    {
        var game = new Game();
        var area = game.NewScene("test").AddRoot(new SceneObject("area"));
        area.Rect.Fill();
        area.Add<Canvas>();
        area.Add<HitArea>();
        var swipe = area.Add<SwipeDetector>();
        var story = new List<string>();
        swipe.OnSwipeLeft += () => story.Add("left");
        swipe.OnSwipeRight += () => story.Add("right");
        swipe.OnCancel += () => story.Add("stay");
        game.Collect();

        var middle = new Vector2(Game.Width / 2, Game.Height / 2);
        game.Input.Move(middle);
        game.Input.Down();
        game.Input.Move(middle + new Vector2(Math.Sign(way) * 15, 0));
        game.Input.Move(middle + new Vector2(way, 0));
        if (isBrokenOff) game.Input.Cancel(); else game.Input.Up();
        Assert.Equal([heard], story);
    }
}
