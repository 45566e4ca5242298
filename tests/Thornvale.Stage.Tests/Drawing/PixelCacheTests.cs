using SkiaSharp;

namespace Thornvale.Stage.Tests;

public class PixelCacheTests
{
    [Fact]
    public void When_the_budget_is_spent_the_longest_unseen_go_and_what_is_in_view_stays()
    {
        var cache = new PixelCache(budget: 10 * 400); // ten pictures of 10 x 10
        int drawn = 0;
        PixelCache.Pixels Get(int i)
        {
            var key = new PixelKey("picture", 10, 10, Variant: i);
            if (cache.Find(key) is { } found) return found;
            drawn++;
            using var surface = SKSurface.Create(new SKImageInfo(10, 10));
            return cache.Add(key, surface.Snapshot());
        }
        var first = Get(0);
        var second = Get(1);
        for (int frame = 0; frame < 12; frame++)
        {
            Get(0); // seen in every frame
            Get(2 + frame);
            cache.EndFrame();
        }
        Assert.True(first.Use());
        Assert.False(second.Use());
        Assert.InRange(cache.Bytes, 400, cache.Budget);
        Assert.Equal(14, drawn);
        Get(1);
        Assert.Equal(15, drawn);
    }
}
