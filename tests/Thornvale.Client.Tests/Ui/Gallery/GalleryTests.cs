namespace Thornvale.Client.Tests.Ui.Gallery;

public class GalleryTests
{
    [Fact]
    public void Every_page_shows_without_an_error()
    {
        using var game = new RunningGame();
        Assert.Contains("ConfirmWindow", game.BrowseGallery());
    }

    [Theory]
    [InlineData("ConfirmWindow", "Not enough")]
    [InlineData("ErrorPanelPresenter", "Nobody knows why. Please try again.\nINTERNAL_ERROR (500)")]
    [InlineData("TrophiesScreen", "Trophies")]
    public void A_sample_is_shown_by_its_name_or_its_presenter_and_a_layout_file_by_its_own(string name, string text)
    {
        using var game = new RunningGame();
        game.Game.Loop.Run(() => game.Gallery.Show(name));
        game.Run(1);
        Assert.Contains(text, game.Texts());
    }
}
