namespace Thornvale.Tests;

public class LongWordsTests
{
    /// <summary>No language has longer words.</summary>
    [Theory]
    [InlineData("ru")]
    [InlineData("pl")]
    public void Every_text_of_the_gallery_has_room(string language)
    {
        using var game = new RunningGame();
        game.Do(() => game.App.Get<LocalizationManager>().ChangeLanguage(language, new Dictionary<string, string>()));
        var cut = new List<string>();
        game.BrowseGallery(page =>
        {
            if (page is "TextGallery" or "LongTextsGallery") return; // they show what happens then
            cut.AddRange(game.Shown<Text>().Where(text => text.EndsInDots).Select(text => $"{page}: {text.PlainValue}"));
        });
        Assert.Empty(cut);
    }
}
