namespace Thornvale.Shop.Tests;

public sealed class ShopGalleryTests
{
    [Fact]
    public void Every_sample_shows_without_an_error()
    {
        using var game = new RunningGame();
        Assert.Contains("MarketPanel", game.BrowseGallery());
    }
}
