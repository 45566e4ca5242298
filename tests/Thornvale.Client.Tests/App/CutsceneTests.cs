namespace Thornvale.Client.Tests.App;

public sealed class CutsceneTests : IDisposable
{
    readonly RunningGame _game = new();

    void Open(string story)
    {
        var navigation = _game.App.Get<ApplicationNavigation>();
        _game.Do(() => navigation.OpenCutscene(story));
        _game.Run(3);
    }

    string? Feature => _game.App.Get<NavigationManager>().CurrentElementName;

    [Fact]
    public void A_story_goes_on_with_each_click_and_ends_by_itself()
    {
        Open("cutscene_silverhorn");
        Assert.Contains("The wheat is safe, if a little toasted.", _game.Texts());
        foreach (var line in (string[])["Whoever set it on fire had a map. The road on it leads to the sea.", "Saltmere smells of fish. That may be the fish."])
        {
            _game.ClickAt(new(0, 300));
            _game.Run(6);
            Assert.Contains(line, _game.Texts());
        }
        _game.ClickAt(new(0, 300));
        _game.Run(6);
        Assert.Equal(ApplicationFeatures.REGION_MAP, Feature);
    }

    [Fact]
    public void A_player_can_leave_at_once()
    {
        Open("cutscene_tenebrus");
        _game.Click("Skip");
        _game.Run(3);
        Assert.Equal(ApplicationFeatures.REGION_MAP, Feature);
    }

    [Fact]
    public void Whoever_leaves_twice_leaves_once()
    {
        Open("cutscene_tenebrus");
        _game.Click("Skip");
        _game.Run(.2);
        _game.Do(_game.App.Get<ApplicationNavigation>().HardwareGoBack);
        _game.Run(3);
        Assert.Equal(ApplicationFeatures.REGION_MAP, Feature);
    }

    [Fact]
    public void A_story_can_be_read_after_another_was_skipped_between_two_lines()
    {
        Open("cutscene_silverhorn");
        _game.ClickAt(new(0, 300));
        _game.Run(.1);
        _game.Click("Skip");
        _game.Run(3);
        _game.Game.Loop.Run(() => _game.Panels.SwitchTo(null)); // the next screen
        Open("cutscene_silverhorn");
        Assert.Equal(1, _game.Shown<CutsceneSubtitles>().Single().Object.GetAllInChildren<Text>().Single().Alpha);
    }

    [Fact]
    public void A_story_that_nobody_wrote_holds_up_nobody()
    {
        Open("cutscene_atlantis");
        Assert.Equal(ApplicationFeatures.REGION_MAP, Feature);
        Assert.Contains("There is no cutscene 'cutscene_atlantis'", _game.TakeErrors());
    }

    public void Dispose() => _game.Dispose();
}
