namespace Thornvale.Heroes.Tests;

public sealed class HeroesGalleryTests
{
    [Fact]
    public void Every_sample_can_be_shown()
    {
        using var game = new RunningGame();
        Assert.Contains("Wearers", game.BrowseGallery());
    }
}
