using Thornvale.Client.Tests.App;

namespace Thornvale.Client.Tests.Ui.Gallery;

public class GalleryTests
{
    [Fact]
    public void Every_page_shows_without_an_error()
    {
        using var client = new RunningClient();
        var templates = client.App.Get<Templates>();
        var pages = templates.Names.Where(name => name.EndsWith("Gallery", StringComparison.Ordinal)).Append("TrophiesScreen").ToList();
        using var host = new HeadlessHost(270, 480);
        foreach (string name in pages)
        {
            var page = templates.Get(name).Instantiate(client.Root, client.App.Scope);
            for (int frame = 0; frame < 10; frame++)
            {
                client.Game.Loop.Step(.1f);
                host.Draw(client.Game);
            }
            page.Destroy();
        }
        Assert.True(pages.Count > 3);
    }
}
