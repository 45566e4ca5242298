using Thornvale.Core.Model.State;

namespace Thornvale.Client.Tests.App;

public sealed class OnlineTests
{
    [Fact]
    public void A_new_player_comes_from_the_first_frame_into_the_game()
    {
        using var game = new RunningGame(online: true);
        Assert.Equal(1, game.App.Get<Gamestate>().Commander.Level);
    }
}
