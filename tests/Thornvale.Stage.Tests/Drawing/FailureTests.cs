using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage.Tests;

public class FailureTests
{
    sealed class Faulty(bool inDraw) : Graphic
    {
        protected internal override SKRectI Prepare(in Matrix3x2 toPixels, SKColor tint) =>
            inDraw ? Outer(toPixels, Rect.Local) : throw new InvalidOperationException("no picture");
        protected internal override void Draw(SKCanvas c, SKPaint paint, in DrawItem item)
        {
            c.Save();
            c.ClipRect(default);
            throw new InvalidOperationException("no picture");
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_graphic_that_throws_is_told_once_and_the_others_are_drawn(bool inDraw)
    {
        var game = new Game();
        var canvas = game.Canvas();
        canvas.At("faulty", 0, 0, 1080, 1920).Add(new Faulty(inDraw));
        var masked = canvas.At("masked", 0, 0, 1080, 1920);
        masked.Add(new Mask { Radius = 50 });
        masked.At("good", 0, 0, 1080, 1920).Image(SKColors.White);
        using var host = new HeadlessHost();
        for (int i = 0; i < 3; i++)
        {
            game.Loop.Step(.01f);
            host.Draw(game);
            Assert.Equal(SKColors.White, host[270, 480]);
        }
        Assert.Equal("test/canvas0/faulty (Faulty): no picture", Assert.Single(game.Log().Errors).Message);
    }
}
