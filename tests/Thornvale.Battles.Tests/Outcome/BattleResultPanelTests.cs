using Thornvale.Battles.Outcome;

namespace Thornvale.Battles.Tests.Outcome;

public sealed class BattleResultPanelTests : IDisposable
{
    readonly RunningGame _game = new();
    int _completed;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(BattleStatus.WON, 0, "Victory", 0)]
    [InlineData(BattleStatus.WON, 2, "Victory", 2)]
    [InlineData(BattleStatus.WON, 5, "Victory", 3)]
    [InlineData(BattleStatus.DRAW, 0, "Defeat", 0)]
    [InlineData(BattleStatus.LOSS, 0, "Defeat", 0)]
    public void A_result_shows_its_title_and_stars_and_closes_by_itself(BattleStatus result, int stars, string title, int shown)
    {
        var panel = Show(result, stars);
        _game.Until(() => _game.Texts().Contains("Click to go on"));
        Assert.Contains(title, _game.Texts());
        Assert.Equal(shown, _game.Shown<Image>().Count(image => image.Sprite?.Name == "star_big" && image.Rect.Scale.X > .9f));
        Assert.False(panel.Completed);
        _game.Run(5.5);
        Assert.True(panel.Completed);
        Assert.Equal(1, _completed);
    }

    [Fact]
    public void One_click_hurries_the_result_and_the_next_closes_it()
    {
        var panel = Show(BattleStatus.WON, 3);
        _game.Run(.5);
        _game.ClickAt(new(540, 960));
        _game.Run(.1);
        Assert.Contains("Click to go on", _game.Texts());
        _game.Do(_game.Game.Input.GoBack);
        Assert.False(panel.Completed);
        _game.ClickAt(new(540, 960));
        _game.Run(6);
        Assert.Equal(1, _completed);
    }

    [Fact]
    public void A_result_that_is_gone_leads_nobody_anywhere()
    {
        Show(BattleStatus.LOSS, 0);
        _game.Run(.5);
        _game.Do(() => _game.Panels.SwitchTo(null).Forget());
        _game.Run(8);
        Assert.Equal(0, _completed);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_click_that_comes_too_late_starts_nothing(double secondsToNextScreen)
    {
        var next = _game.Game.NewScene("next").AddRoot(new SceneObject("next"));
        next.Rect.Fill();
        next.Add<Canvas>();
        next.Add<HitArea>();
        var (button, clicks) = (next.Add<Button>(), 0);
        button.Clicked += () => clicks++;
        next.SetActive(false);
        var panel = Show(BattleStatus.WON, 0);
        while (!panel.Completed)
        {
            _game.Run(.3);
            _game.ClickAt(new(540, 960));
        }
        _game.Run(secondsToNextScreen);
        _game.Do(() => _game.Panels.SwitchTo(null).Forget());
        next.SetActive(true);
        for (var more = 0; more < 4; more++) // he clicks on and on
        {
            _game.Run(.3);
            _game.ClickAt(new(540, 960));
        }
        Assert.Equal(0, clicks);
        _game.Run(.6);
        _game.ClickAt(new(540, 960));
        Assert.Equal(1, clicks);
    }

    BattleResultPanel Show(BattleStatus result, int stars)
    {
        var panel = new BattleResultPanel(BattleType.HEX_MAP, result, stars, () => _completed++);
        _game.Do(() => _game.Panels.SwitchTo(panel).Forget());
        return panel;
    }
}
