namespace Thornvale.Stage;

/// <summary>Draws sprites at the size and scale in which the window shows them, once for each.</summary>
static class SpritePixels
{
    /// <param name="scale">Pixels that a unit has.</param>
    public static PixelCache.Pixels Get(PixelCache cache, SpriteLook look, int width, int height, float scale, uint tint = 0xffffffff)
    {
        var key = Key(look, width, height, scale, tint);
        return cache.Find(key) ?? cache.Add(key, new SpriteDrawing(look, width, height, scale, tint));
    }

    /// <summary>The same in the background, for what is about to show.</summary>
    public static Task GetAhead(PixelCache cache, SpriteLook look, int width, int height, float scale, uint tint)
    {
        var key = Key(look, width, height, scale, tint);
        return cache.Find(key) != null ? Task.CompletedTask : cache.AddAhead(key, () => new SpriteDrawing(look, width, height, scale, tint).ToImage());
    }

    static PixelKey Key(SpriteLook look, int width, int height, float scale, uint tint) =>
        new(look, width, height, tint, look.Type == ImageType.Simple ? 0 : (long)(scale * 1024));
}
