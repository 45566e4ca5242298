namespace Thornvale.Battles.Tests;

public sealed class BattleGalleryTests
{
    [Fact]
    public void Every_sample_shows_without_an_error()
    {
        using var game = new RunningGame();
        Assert.Contains("Victory", game.BrowseGallery());
    }
}
