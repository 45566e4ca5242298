
namespace Thornvale.Client.Tests.Ui.Gallery;

public class GalleryTests
{
    [Fact]
    public void Every_page_shows_without_an_error()
    {
        using var game = new RunningGame();
        var templates = game.App.Get<Templates>();
        var pages = templates.Names.Where(name => name.EndsWith("Gallery", StringComparison.Ordinal)).Append("TrophiesScreen").ToList();
        using var host = new HeadlessHost(270, 480);
        foreach (string name in pages)
        {
            var page = templates.Get(name).Instantiate(game.Root, game.App.Scope);
            for (int frame = 0; frame < 10; frame++)
            {
                game.Game.Loop.Step(.1f);
                host.Draw(game.Game);
            }
            page.Destroy();
        }
        Assert.True(pages.Count > 3);
    }
}
