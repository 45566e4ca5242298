namespace Thornvale.Client.Tests.App;

public sealed class DialogTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly List<string> _heard = [];

    DialogPanelHelper Dialogs => _game.App.Get<DialogPanelHelper>();

    void Begin(SimpleDialogPanel dialog, string name)
    {
        dialog.Message = "gallery.narrator";
        dialog.DefaultCloseAction = () => _heard.Add($"{name} clicked");
        _game.Do(() => Dialogs.BeginDialog(dialog, () => _heard.Add($"{name} closed")));
        _game.Run(.2);
    }

    void ClickAnywhere() => _game.ClickAt(new(0, 300));

    [Fact]
    public void The_first_click_shows_all_words_and_the_second_goes_on()
    {
        Begin(new DialogPanel(), "Wanda");
        ClickAnywhere();
        Assert.Empty(_heard);
        ClickAnywhere();
        Begin(new DialogPanel { Narrator = DialogPanel.NarratorType.KANI, ContinueButtonLabel = "gallery.narrator_button" }, "Kani");
        _game.Run(10);
        ClickAnywhere(); // only the button counts
        _game.Click("Go on");
        Assert.Equal(["Wanda clicked", "Wanda closed", "Kani clicked"], _heard);
    }

    [Fact]
    public void Nobody_goes_back_during_a_dialog()
    {
        var navigation = _game.App.Get<ApplicationNavigation>();
        Begin(new SimpleDialogPanel(), "first");
        Begin(new SimpleDialogPanel(), "second");
        Assert.False(navigation.GoBackEnabled);
        _game.Do(() => Dialogs.BeginDimmedBlocker(goBackEnabled: true));
        Assert.True(navigation.GoBackEnabled);
        _game.Do(() => Dialogs.BeginClearBlocker());
        Assert.False(navigation.GoBackEnabled);
        _game.Do(() => Dialogs.EndDialog());
        Assert.True(navigation.GoBackEnabled);
        Assert.Equal(["first closed", "second closed"], _heard);
    }

    [Fact]
    public void Words_depend_on_the_hero_with_whom_the_player_began()
    {
        _game.App.Get<GameConfig>().OnboardingConfig.SelectHero = new() { Red = "hagar", Green = "robin", Blue = "drizzle" };
        string Words(string hero)
        {
            _game.App.Get<Gamestate>().GameProperties.SetProperties(new Dictionary<string, object?> { ["selectedFirstHero"] = hero });
            return Dialogs.ResolveMessage("red", "green", "blue", "other");
        }
        Assert.Equal(["red", "green", "blue", "other"], ((string[])["hagar", "robin", "drizzle", "rook"]).Select(Words));
    }

    public void Dispose() => _game.Dispose();
}
