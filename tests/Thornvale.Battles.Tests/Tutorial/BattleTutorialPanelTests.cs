using Thornvale.Battles.Tutorial;

namespace Thornvale.Battles.Tests.Tutorial;

public sealed class BattleTutorialPanelTests
{
    [Fact]
    public void The_greeting_of_a_new_player_ends_with_a_click()
    {
        using var game = new RunningGame();
        var continued = false;
        game.Do(() => game.Panels.SwitchTo(new BattleTutorialPanel(() => continued = true)).Forget());
        game.Run(2);
        game.Click("To the mill!");
        Assert.True(continued);
    }
}
