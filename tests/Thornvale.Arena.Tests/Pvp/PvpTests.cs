using Thornvale.Arena.Pvp;

namespace Thornvale.Arena.Tests.Pvp;

public sealed class PvpTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_new_player_finds_opponents_and_rises_with_each_victory()
    {
        var tab = _game.EnterArena();
        Assert.Equal(8, _game.App.Get<PvpOpponentList>().Items.Count);
        Assert.Contains("computer", _game.Texts());
        var (points, opponent) = (tab.Standing.CurrentRankingPoints, tab.OpponentList.Items[0]);
        _game.Beat(opponent);
        _game.Run(2);
        Assert.Equal(points + opponent.PointsChange, tab.Standing.CurrentRankingPoints);
        Assert.Contains("Beaten", _game.Texts());
        Assert.Contains("+5%", _game.Texts());
    }
}
