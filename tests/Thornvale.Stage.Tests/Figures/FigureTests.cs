using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage.Tests;

public class FigureTests
{
    static readonly FigureTone Paint = new(0xffffc0a0, 0xffd04030, 0xff501010);

    /// <summary>A post with a flag that turns about its pin.</summary>
    static readonly FigureData Post = new()
    {
        Name = "post", Body = "post", Bounds = [-20, -100, 20, 0],
        Bones = [new("stand", -1, 0, 0), new("flag", 0, 0, -90)],
        Boards = [new() { Cut = "M-8,-100 L8,-100 L8,0 L-8,0 Z", Tone = Paint }, new() { Bone = 1, Cut = "M0,-96 L50,-90 L0,-70 Z", Tone = Paint }],
        Points = new() { ["tip"] = new(1, 50, -90) },
        Animations =
        [
            new() { Name = "idle", Loop = true, Steps = [new(1, "linear", [new(1, FigureJoint.Turn, 10)]), new(1, "linear", [])] },
            new() { Name = "wave", Steps = [new(.2f, "linear", [new(1, FigureJoint.Turn, 90)]), new(.2f, "linear", [])], Events = [new("top", .2f)] },
        ],
    };

    [Fact]
    public void Events_come_once_and_what_waits_follows()
    {
        var player = new FigurePlayer(Post) { DefaultMix = 0 };
        var told = new List<string>();
        player.Event += told.Add;
        player.Set(0, Post.Find("wave")!, loop: false);
        player.Queue(0, Post.Find("idle")!, loop: true);
        for (int i = 0; i < 3; i++) player.Advance(.1f);
        Assert.Equal(["top"], told);
        Assert.Equal("wave", player.Current()!.Animation.Name);
        for (int i = 0; i < 3; i++) player.Advance(.1f);
        Assert.Equal("idle", player.Current()!.Animation.Name);
        Assert.Equal(["top"], told);
    }

    [Fact]
    public void A_higher_track_moves_only_its_own_joints_and_points_follow()
    {
        using var game = new Game();
        var figure = Place(game);
        figure.Play("wave", track: 1);
        figure.Player!.Advance(.2f);
        Render(game);
        Assert.InRange(figure.Point("tip").X, -1, 1);
        Assert.InRange(figure.Point("tip").Y, 39, 41); // a quarter turn about the pin: from the side to below
    }

    /// <summary>The frame from the cache is what the painter draws live, at a scale that is not whole.</summary>
    [Fact]
    public void A_cached_frame_equals_the_live_drawing()
    {
        using var game = new Game();
        var figure = Place(game);
        figure.Shadow = 0;
        figure.Player!.Clear();
        using var cached = Render(game);

        using var bitmap = new SKBitmap(new SKImageInfo(540, 960, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(game.Renderer.Background);
        canvas.Translate(270, 960 - 250);
        new FigurePainter(Post, Post, .5f).Draw(canvas, new FigurePose(2).At(Post.Bones));
        int different = 0;
        for (int y = 0; y < 960; y++) for (int x = 0; x < 540; x++) if (Far(cached[x, y], bitmap.GetPixel(x, y))) different++;
        Assert.Equal(0, different);
        Assert.NotEqual(game.Renderer.Background, cached[270, 690]);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.000001f)]
    public void A_figure_can_grow_out_of_nothing(float scale)
    {
        using var game = new Game();
        var figure = Place(game);
        figure.Rect.Scale = new(scale);
        using (Render(game)) { }
        figure.Rect.Scale = new(1);
        using var grown = Render(game);
        Assert.NotEqual(game.Renderer.Background, grown[270, 690]);
    }

    /// <summary>Blending in two steps rounds twice.</summary>
    static bool Far(SKColor a, SKColor b) => Math.Abs(a.Red - b.Red) > 3 || Math.Abs(a.Green - b.Green) > 3 || Math.Abs(a.Blue - b.Blue) > 3;

    static Figure Place(Game game)
    {
        game.Figures.Immediate = true;
        var o = game.Canvas().At("post", 540, 500, 100, 100);
        o.Rect.Pivot = new Vector2(.5f, 0);
        var figure = o.Add<Figure>();
        figure.Data = Post;
        return figure;
    }

    static HeadlessHost Render(Game game)
    {
        var host = new HeadlessHost();
        host.Draw(game);
        return host;
    }
}
