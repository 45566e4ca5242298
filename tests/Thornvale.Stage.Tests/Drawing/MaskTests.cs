using SkiaSharp;

namespace Thornvale.Stage.Tests;

public class MaskTests
{
    [Theory] // what shows in the corner, at the edge's middle and in the center of a masked white square
    [InlineData(0, false, 0, true, true, true)]
    [InlineData(999, false, 0, false, true, true)]
    [InlineData(0, true, 0, false, false, true)]
    [InlineData(0, false, 45, false, true, true)]
    [InlineData(40, true, 45, false, false, true)]
    public void Masks_clip_what_is_below_and_what_the_pointer_finds(float radius, bool sprite, float rotation, bool corner, bool edge, bool center)
    {
        var game = new Game();
        var square = game.Canvas().At("square", 100, 100, 400, 400);
        square.Rect.Pivot = new(.5f);
        square.Rect.AnchoredPosition = new(300, 300);
        square.Rect.Rotation = rotation;
        square.Add(new Mask { Radius = radius, Sprite = sprite ? Stages.Disc : null });
        var inside = square.At("inside", -200, -200, 800, 800);
        inside.Image(SKColors.White);
        using var host = new HeadlessHost(1080, 1920);
        host.Draw(game);
        foreach (var (x, y, shown) in new[] { (103, 103, corner), (102, 300, edge), (300, 300, center) })
        {
            Assert.Equal(shown ? SKColors.White : game.Renderer.Background, host[x, 1920 - y]);
            if (!sprite) Assert.Equal(shown ? inside : null, game.Input.ObjectAt(new(x, y)));
        }
    }
}
