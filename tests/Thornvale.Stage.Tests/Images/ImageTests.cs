using SkiaSharp;

namespace Thornvale.Stage.Tests;

public class ImageTests
{
    readonly Game _game = new();
    readonly HeadlessHost _host = new(1080, 1920);

    Image Make(Action<Image> set, float width = 100, float height = 100)
    {
        var image = _game.Canvas().At("image", 0, 0, width, height).Image(SKColors.White);
        set(image);
        return image;
    }

    SKColor At(int x, int y)
    {
        _host.Draw(_game);
        return _host[x, 1919 - y];
    }

    /// <summary>Which of the eight points around the middle are drawn, clockwise from above.</summary>
    string Around()
    {
        (int X, int Y)[] points = [(55, 90), (90, 55), (90, 45), (55, 10), (45, 10), (10, 45), (10, 55), (45, 90)];
        return string.Concat(points.Select(p => At(p.X, p.Y) == SKColors.White ? 'x' : '.'));
    }

    [Theory]
    [InlineData(FillKind.Horizontal, .3f, null, true, ".....xx.")]
    [InlineData(FillKind.Horizontal, .3f, Align.Right, true, ".xx.....")]
    [InlineData(FillKind.Vertical, .3f, null, true, "...xx...")]
    [InlineData(FillKind.Vertical, .3f, Align.Top, true, "x......x")]
    [InlineData(FillKind.Radial360, .25f, null, true, "xx......")]
    [InlineData(FillKind.Radial360, .25f, null, false, "......xx")]
    [InlineData(FillKind.Radial360, .5f, Align.Right, true, "..xxxx..")]
    [InlineData(FillKind.Radial180, .5f, null, true, "....xxxx")]
    [InlineData(FillKind.Radial180, .5f, Align.Top, true, "xxxx....")]
    [InlineData(FillKind.Radial90, .5f, null, true, "x....xxx")]
    [InlineData(FillKind.Radial90, .5f, Align.TopRight, false, "x....xxx")]
    [InlineData(FillKind.Radial360, 0f, null, true, "........")]
    public void A_fill_shows_a_part(FillKind kind, float amount, Align? origin, bool clockwise, string around)
    {
        Make(i => (i.Fill, i.FillAmount, i.FillOrigin, i.FillClockwise) = (kind, amount, origin, clockwise));
        Assert.Equal(around, Around());
    }

    [Fact]
    public void Named_values_change_the_colours()
    {
        var image = Make(i => i.Color = SKColors.Red);
        Assert.Equal(SKColors.Red, At(50, 50));
        image.Material["_FlashAmount"] = 1;
        Assert.Equal(SKColors.White, At(50, 50));
        image.Material.Clear();
        image.Material["_Saturation"] = 0;
        Assert.Equal(At(50, 50).Red, At(50, 50).Green, 1f);
        image.Material.Clear();
        image.Material.SetColor("_Black", SKColors.Blue);
        Assert.Equal(new SKColor(255, 0, 255), At(50, 50));
        image.Material.Clear();
        int Shown() => Enumerable.Range(0, 10_000).Count(i => _host[i % 100, 1919 - i / 100].Red > 128);
        image.Material["_Progress"] = .5f;
        At(0, 0);
        Assert.InRange(Shown(), 3500, 6500);
        image.Material["_Progress"] = 0;
        At(0, 0);
        Assert.Equal(0, Shown());
    }

    [Fact]
    public void A_sliced_border_keeps_its_width_and_a_shape_is_preserved()
    {
        using var surface = SKSurface.Create(new SKImageInfo(60, 30));
        surface.Canvas.Clear(SKColors.Red);
        using (var paint = new SKPaint { Color = SKColors.White }) surface.Canvas.DrawRect(10, 10, 40, 10, paint);
        var sprite = new Sprite("frame", surface.Snapshot()) { Border = new(10) };
        var image = Make(i => (i.Sprite, i.Type) = (sprite, ImageType.Sliced), 200, 200);
        Assert.Equal((SKColors.Red, SKColors.White, SKColors.White, SKColors.Red), (At(8, 100), At(12, 100), At(187, 100), At(192, 100)));
        (image.Type, image.PreserveAspect) = (ImageType.Simple, true);
        Assert.Equal((SKColors.Red, _game.Renderer.Background), (At(100, 149), At(100, 151)));
    }

    [Fact]
    public void A_landscape_goes_on_at_both_sides()
    {
        using var surface = SKSurface.Create(new SKImageInfo(100, 50));
        surface.Canvas.Clear(SKColors.Red);
        using (var paint = new SKPaint { Color = SKColors.Blue }) surface.Canvas.DrawRect(50, 0, 50, 50, paint);
        Make(i => (i.Sprite, i.Type) = (new Sprite("halves", surface.Snapshot()), ImageType.Mirrored), 700, 100);
        // The picture covers 250 to 450, twice its size.
        Assert.Equal("BBRRBBRR", string.Concat(new[] { 40, 60, 240, 340, 360, 460, 560, 660 }.Select(x => At(x, 50) == SKColors.Red ? 'R' : 'B')));
    }

    [Fact]
    public void What_grows_from_nothing_is_clear_on_its_way_and_sharp_at_its_end()
    {
        using var surface = SKSurface.Create(new SKImageInfo(100, 100));
        surface.Canvas.Clear(SKColors.Red);
        using (var paint = new SKPaint { Color = SKColors.Blue }) surface.Canvas.DrawRect(50, 0, 50, 100, paint);
        var image = Make(i => i.Sprite = new Sprite("halves", surface.Snapshot()));
        image.Rect.Scale = new(1e-7f); // as some curves begin
        for (int i = 0; i < 3; i++) _host.Draw(_game); // it has waited for a while
        for (int i = 0; i <= 10; i++)
        {
            image.Rect.Scale = new(i / 10f);
            _host.Draw(_game);
            if (i > 2) Assert.Equal((SKColors.Red, SKColors.Blue), (_host[i * 2, 1919 - i * 5], _host[i * 8, 1919 - i * 5]));
        }
        Assert.Equal((SKColors.Red, SKColors.Blue), (At(49, 50), At(50, 50)));

        // A changing size keeps the border of a sliced picture.
        (image.Sprite, image.Type) = (new Sprite("border", surface.Snapshot()) { Border = new(30, 0, 30, 0) }, ImageType.Sliced);
        for (int i = 0; i < 5; i++)
        {
            image.Rect.SizeDelta = new(200 + i * 50, 100);
            Assert.Equal(SKColors.Red, At(29, 50));
            Assert.Equal(SKColors.Blue, At(200 + i * 50 - 29, 50));
        }
    }

    [Fact]
    public void A_picture_comes_back_after_its_pixels_have_gone()
    {
        _host.Draw(_game); // whose size decides on the budget
        _game.Pixels.Budget = 0;
        using var surface = SKSurface.Create(new SKImageInfo(10, 10));
        surface.Canvas.Clear(SKColors.Red);
        var image = Make(i => i.Sprite = new Sprite("picture", surface.Snapshot()));
        Assert.Equal(SKColors.Red, At(50, 50));
        image.Object.SetActive(false);
        for (int i = 0; i < 3; i++) _host.Draw(_game);
        Assert.Equal(0, _game.Pixels.Count);
        image.Object.SetActive(true);
        Assert.Equal(SKColors.Red, At(50, 50));
    }

    [Fact]
    public void Pictures_are_drawn_anew_when_the_window_has_found_its_size()
    {
        using var surface = SKSurface.Create(new SKImageInfo(300, 300));
        Make(i => i.Sprite = new Sprite("picture", surface.Snapshot()));
        int DrawnAt(int height, int frames)
        {
            using var window = new HeadlessHost(540, height);
            for (int i = 0; i < frames; i++) window.Draw(_game);
            return _game.Pixels.Count;
        }
        Assert.Equal([1, 1, 1, 2], [DrawnAt(960, 1), DrawnAt(900, 1), DrawnAt(850, 2), DrawnAt(800, 10)]);
    }
}
