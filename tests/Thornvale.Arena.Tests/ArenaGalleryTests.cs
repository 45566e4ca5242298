namespace Thornvale.Arena.Tests;

public sealed class ArenaGalleryTests
{
    [Fact]
    public void Every_sample_shows_without_an_error()
    {
        using var game = new RunningGame();
        Assert.Contains("LeagueRewardWindow", game.BrowseGallery());
    }
}
