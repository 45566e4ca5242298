using Thornvale.Core.Net;

namespace Thornvale.DevTools.Tests;

public sealed class DeveloperToolsTests : IDisposable
{
    readonly RunningGame _game = new();

    void Press(Key key)
    {
        _game.Game.Input.KeyDown(new(key));
        _game.Run(.5);
    }

    [Fact]
    public void The_console_keeps_the_last_lines_and_shows_them_on_a_key()
    {
        var logs = _game.App.Get<ConsoleLogs>();
        var before = logs.TotalLogsCount;
        for (var i = 0; i < 250; i++) _game.Game.Log.Info($"line {i} <b>{new string('x', 300)}");
        Assert.Equal((200, before + 250), (logs.Logs.Length, logs.TotalLogsCount));

        Press(Key.F2);
        var console = Assert.Single(_game.Texts(), text => text.Contains("line 249 <b>xxx", StringComparison.Ordinal));
        Assert.DoesNotContain("line 49 ", console, StringComparison.Ordinal);
        Press(Key.F2);
        Assert.DoesNotContain(_game.Texts(), text => text.Contains("line 249", StringComparison.Ordinal));
    }

    [Fact]
    public void The_overlay_tells_how_the_game_stands()
    {
        Press(Key.F1);
        Assert.Contains("Connection", _game.Texts());
        Assert.Contains(_game.Texts(), text => text.StartsWith("fps ", StringComparison.Ordinal));
        _game.Click("Back key");
        _game.Run(.1);
        Assert.Contains(_game.Texts(), text => text.StartsWith("AppNav::GoBackEnabled: True\nPriorityStack Count: 0", StringComparison.Ordinal));
    }

    [Fact]
    public void The_server_switches_its_diagnostics_on()
    {
        var (diagnostics, gamestate) = (_game.App.Get<DiagnosticsService>(), _game.App.Get<Gamestate>());
        _game.App.Get<NetworkLog>().Notify("[KIV]", "unseen");
        Assert.DoesNotContain(diagnostics.Items, item => item.Message == "[KIV] unseen");

        (gamestate.HeroId, gamestate.ActiveFeatures) = (1, ["DIAGNOSTICS_SERVICE"]);
        Assert.True(_game.App.Get<ActiveFeaturesService>().IsFeatureActive(Features.DIAGNOSTICS_SERVICE));
        _game.App.Get<NetworkLog>().Notify("[KIV]", "seen <b>", "red");
        Assert.Contains(diagnostics.Items, item => item.Show(TimeProvider.System) == "<color=red>[KIV] seen &lt;b></color>");
        _game.Run(21);
        Assert.Empty(diagnostics.Items);
    }

    public void Dispose() => _game.Dispose();
}
