namespace Thornvale.Social.Tests;

public sealed class LibraryTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Readers_open_a_chapter_and_a_heading_and_find_every_page_once()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenLibrary());
        _game.Until(() => _game.Texts().Contains("Battles") && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(1);
        _game.Click("Battles");
        _game.Until(() => _game.Texts().Contains("Your team"));
        _game.Click("Your team");
        _game.Until(() => _game.Texts().Contains("Potions"));
        _game.Click("Potions");
        _game.Until(() => _game.Windows.TopModel is WebViewHelpPanel);
        _game.Run(.5);
        Assert.DoesNotContain(_game.Texts(), text => text.StartsWith("webcontent.", StringComparison.OrdinalIgnoreCase));

        var listed = _game.App.Get<GameConfig>().LibraryCategoriesSectionsConfig.SelectMany(chapter => chapter.AdditionalCategories).SelectMany(heading => heading.Subcategories)
            .Where(page => page.LinkType == LinkType.HTML).Select(page => page.Url);
        var pages = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "World", "help", "en")).Select(Path.GetFileName).Where(page => page != "page_not_exists.html");
        Assert.Equal(pages.Order(), listed.Order());
    }
}
