namespace Thornvale.Client.Tests.Services;

public sealed class LocalizableTextTests : IDisposable
{
    readonly RunningGame _game = new();

    [Fact]
    public void It_shows_its_key_with_parameters_and_renders_only_what_changed()
    {
        _game.App.Get<LocalizationManager>()
            .ChangeLanguage("en", new Dictionary<string, string> { ["test.fee"] = "{0} for {1}", ["test.gold"] = "<color=gold>Gold</color>" });
        var (shown, text) = Label();
        var rendered = 0;
        text.OnChange += () => rendered++;

        text.SetIdsWithParams(" test.fee ", "test.gold");
        Assert.Equal(("test.fee", "<color=gold>Gold</color> for "), (text.IDS, shown.Value));
        text.IDS = "test.fee";
        Assert.Equal(1, rendered);
        text.SetParameters("test.gold", "free");
        Assert.Equal(("<color=gold>Gold</color> for free", 2), (shown.Value, rendered));
        text.IDS = "";
        Assert.Equal("", shown.Value);
    }

    [Fact]
    public void A_key_comes_back_after_other_words()
    {
        _game.App.Get<LocalizationManager>().ChangeLanguage("en", new Dictionary<string, string> { ["test.title"] = "Guilds" });
        var (shown, _) = Label();
        shown.SetText("", "test.title");
        shown.SetText("Words");
        shown.SetText("", "test.title");
        Assert.Equal("Guilds", shown.Value);
    }

    (Text Shown, LocalizableText Text) Label()
    {
        var label = new SceneObject("label", _game.Root);
        var shown = label.Add<Text>();
        var text = new LocalizableText();
        _game.App.Scope.Inject(text);
        label.Add(text);
        return (shown, text);
    }

    public void Dispose() => _game.Dispose();
}
