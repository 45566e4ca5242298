using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Tests.App;

public sealed class MaintenanceTests
{
    [Fact]
    public void Players_wait_for_the_server_and_come_back_by_themselves()
    {
        using var game = new RunningGame(online: true);
        game.Do(() => game.Server.Maintenance.Announce(TimeSpan.FromSeconds(30), TimeSpan.FromMinutes(2)).Forget());
        game.Run(5);
        Assert.Contains(game.Texts(), text => text.StartsWith("The server rests in ", StringComparison.Ordinal));

        game.Until(() => game.Automation.CurrentFeature == ApplicationFeatures.DISCONNECTED);
        game.Run(2);
        Assert.Contains("Back soon", game.Texts());
        Assert.False(game.App.Get<ApplicationNavigation>().GoBackEnabled);

        game.Until(() => !game.Automation.Loading && game.Automation.CurrentFeature != ApplicationFeatures.DISCONNECTED, limit: 300);
        Assert.True(game.App.Get<ApplicationNavigation>().GoBackEnabled);
        Assert.DoesNotContain("Back soon", game.Texts());
    }
}
