using Thornvale.Client.Ui.Settings;

namespace Thornvale.Client.Tests.Ui.Settings;

public sealed class SettingsWidgetTests : IDisposable
{
    readonly RunningGame _game = new();

    [Fact]
    public void A_switch_moves_when_its_owner_says_so()
    {
        var toggle = _game.Show<SettingsToggle>();
        toggle.Setup(true);
        bool? wished = null;
        toggle.ToggleClicked += value => wished = value;
        _game.Do(() => _game.Game.Input.Click(toggle.Object));
        Assert.Equal((false, true), (wished, toggle.Active));
        toggle.Refresh(false);
        _game.Run(.1);
        var dot = toggle.Object.Children.Last().Rect;
        Assert.InRange(dot.AnchoredPosition.X, -74, 74);
        _game.Run(.2);
        Assert.Equal(-75, dot.AnchoredPosition.X);
    }

    [Theory]
    [InlineData("Apply", ChangeLanguageWindow.ActionType.CONFIRM)]
    [InlineData("Cancel", ChangeLanguageWindow.ActionType.DEFAULT_CLOSE)]
    public void The_player_chooses_a_language_and_confirms(string button, ChangeLanguageWindow.ActionType expected)
    {
        var window = new ChangeLanguageWindow(_game.Windows) { SelectedLanguage = "en" };
        Task<ChangeLanguageWindow.ActionType>? answer = null;
        _game.Do(() => answer = _game.Windows.Ask(window));
        _game.Run(1);
        _game.Click("English"); // what is chosen already; the window has grown around its list by then
        _game.Run(.1);
        _game.Click("Deutsch");
        Assert.Equal("de", window.SelectedLanguage);
        _game.Click(button);
        _game.Until(() => answer!.IsCompleted);
        _game.Game.Loop.Run(async () => Assert.Equal(expected, await answer!));
    }

    public void Dispose() => _game.Dispose();
}
