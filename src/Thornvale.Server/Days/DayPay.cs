namespace Thornvale.Server.Days;

/// <summary>What the tasks of each day pay. It grows with the player, for whom everything costs more.</summary>
public sealed class DayPay(GameWorld world)
{
    const string Coins = "coin";

    /// <summary>Players see the amounts, so they are round.</summary>
    const int Step = 10;

    /// <returns>A copy.</returns>
    public RewardItem For(PlayerRequest player, RewardItem prize)
    {
        var (commander, grown) = (player.State.Commander, prize.Clone());
        var levels = world.Economy.PlayerLevel.Count(commander.Prestige, commander.Level);
        if (prize.Name == Coins) grown.Amount = (int)(grown.Amount * (1 + world.Missions.CoinsPerLevel * (levels - 1)) / Step) * Step;
        return grown;
    }
}
