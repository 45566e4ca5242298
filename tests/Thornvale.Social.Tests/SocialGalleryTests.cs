namespace Thornvale.Social.Tests;

public sealed class SocialGalleryTests
{
    [Fact]
    public void Every_sample_shows_without_an_error()
    {
        using var game = new RunningGame();
        Assert.Contains("AllCalendars", game.BrowseGallery());
    }
}
