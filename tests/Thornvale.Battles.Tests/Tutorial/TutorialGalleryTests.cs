using Thornvale.Battles.Tutorial;

namespace Thornvale.Battles.Tests.Tutorial;

public sealed class TutorialGalleryTests
{
    [Fact]
    public void The_gallery_shows_the_swaps_of_all_lessons()
    {
        var log = new MemoryLog();
        using var assets = new Assets(log);
        assets.AddFolder(Path.Combine(AppContext.BaseDirectory, "content"), "*");
        using var game = new Game(log);
        using var host = new HeadlessHost(270, 480);
        game.Fonts.Load(assets);
        var canvas = game.NewScene("gallery").AddRoot(new SceneObject("canvas"));
        canvas.Rect.Fill();
        canvas.Add<Canvas>();
        var page = new Templates(assets, typeof(ClientApp).Assembly, typeof(TutorialGemsOverlayMock).Assembly).Get("TutorialGallery").Instantiate(canvas);
        var seen = new HashSet<string>();
        for (var second = 0; second < 80; second++)
        {
            game.Loop.Step(1);
            host.Draw(game);
            seen.UnionWith(page.GetAllInChildren<Text>().Select(text => text.PlainValue));
        }
        Assert.Subset(seen, TutorialSwap.All.Keys.ToHashSet());
        Assert.Empty(log.Errors);
    }
}
