using Thornvale.Core.Model.State;
using Thornvale.Server.Players;
using Thornvale.Server.World;

namespace Thornvale.Server.Days;

/// <summary>What the tasks of each day pay. It grows once, when everything costs more.</summary>
public sealed class DayPay(GameWorld world, GameClock clock)
{
    const string Coins = "coin";

    /// <returns>A copy.</returns>
    public RewardItem For(PlayerRequest player, RewardItem prize)
    {
        var (day, grown) = (clock.DayOf(player.Now).DayNumber - player.FirstDay(clock).DayNumber + 1, prize.Clone());
        if (prize.Name == Coins && day >= world.Missions.LaterFromDay) grown.Amount *= world.Missions.CoinsLater;
        return grown;
    }
}
