using Thornvale.Client.Ui.Gallery;
using Thornvale.Stage;

namespace Thornvale.Client.Tests.Ui.Gallery;

public class GalleryTests
{
    [Fact]
    public void Every_page_shows_without_an_error()
    {
        var log = new MemoryLog();
        using var assets = new Assets(log);
        assets.AddFolder(Path.Combine(AppContext.BaseDirectory, "content"), "*");
        var templates = new Templates(assets, typeof(ControlsGallery).Assembly);
        var pages = templates.Names.Where(name => name.EndsWith("Gallery", StringComparison.Ordinal)).Append("TrophiesScreen").ToList();
        foreach (string page in pages)
        {
            using var game = new Game(log);
            using var host = new HeadlessHost(270, 480);
            game.Fonts.Load(assets);
            var canvas = game.NewScene("gallery").AddRoot(new SceneObject(page));
            canvas.Rect.Fill();
            canvas.Add<Canvas>();
            templates.Get(page).Instantiate(canvas);
            for (int frame = 0; frame < 10; frame++)
            {
                game.Loop.Step(.1f);
                host.Draw(game);
            }
        }
        Assert.True(pages.Count > 3);
        Assert.Empty(log.Errors);
    }
}
