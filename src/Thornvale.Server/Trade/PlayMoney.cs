namespace Thornvale.Server.Trade;

/// <summary>
/// What the test store takes. Everybody has so much for a month, which is as long as that of a subscription: whoever could take all
/// for nothing would soon have nothing to play for.
/// </summary>
public sealed class PlayMoney(GameWorld world, GameClock clock)
{
    public decimal Left(PlayerRequest player)
    {
        var month = Month(player);
        if (player.Memory<Spent>().Month > month) player.Remember<Spent>().Month = month; // it was spent with a clock ahead
        return world.Economy.Store.Purse - (player.Memory<Spent>() is var spent && spent.Month == month ? spent.Amount : 0);
    }

    /// <returns>False when too little is left.</returns>
    public bool Pay(PlayerRequest player, decimal price)
    {
        var left = Left(player) - price;
        if (left < 0) return false;
        var spent = player.Remember<Spent>();
        (spent.Month, spent.Amount) = (Month(player), world.Economy.Store.Purse - left);
        return true;
    }

    int Month(PlayerRequest player) => (clock.DayOf(player.Now).DayNumber - player.FirstDay(clock).DayNumber) / world.Economy.Store.SubscriptionDays;

    [StoredAs("Spent")]
    sealed class Spent
    {
        public int Month { get; set; }
        public decimal Amount { get; set; }
    }
}
