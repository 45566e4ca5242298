namespace Thornvale.Client.Tests.App;

public sealed class BattleRulesTests
{
    [Fact]
    public void The_server_tells_what_is_special_about_a_battle()
    {
        using var game = new RunningGame(online: true);
        var window = new BattleRulesWindow(game.Windows, game.App.Get<GetBattleSpecialRulesMessage>(), game.App.Get<GameConfig>(),
            new() { Id = "great_threshing", Difficulty = Difficulty.NORMAL }, 20);
        game.Do(() => game.Windows.Push(window).Forget());
        game.Until(() => window.HasLoadedRules);
        game.Run(.5);
        Assert.Equal((1, 40), (window.Traps.Count, window.MaxTurns));
        Assert.Contains("Well Stuffed", game.Texts());
        game.Click("OK");
        game.Until(() => game.Windows.TopModel == null);
    }

    [Fact]
    public void Rules_that_do_not_come_can_be_asked_for_again()
    {
        using var game = new RunningGame(online: true);
        var window = new BattleRulesWindow(game.Windows, game.App.Get<GetBattleSpecialRulesMessage>(), game.App.Get<GameConfig>(), new() { Id = "nowhere" }, 20);
        game.Do(() => game.Windows.Push(window).Forget());
        game.Until(() => window.HasFailed);
        game.Run(.5);
        game.Click("Ask again");
        Assert.False(window.HasFailed);
        game.Until(() => window.HasFailed);
        Assert.Same(window, game.Windows.TopModel);
    }
}
