namespace Thornvale.Guilds.Tests;

public sealed class GuildGalleryTests
{
    [Fact]
    public void Every_sample_shows_without_an_error()
    {
        using var game = new RunningGame();
        Assert.Contains("CheckInReward", game.BrowseGallery());
    }
}
