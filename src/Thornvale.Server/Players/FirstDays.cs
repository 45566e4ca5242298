namespace Thornvale.Server.Players;

/// <summary>The day on which a player came to the vale: what is his alone is reckoned from it.</summary>
static class FirstDays
{
    /// <summary>Of one who came before anybody remembered it, the day on which it is first asked for.</summary>
    public static DateOnly FirstDay(this PlayerRequest player, GameClock clock) =>
        player.Memory<Arrival>().Day ?? (player.Remember<Arrival>().Day = clock.DayOf(player.Now)).Value;

    [StoredAs("Arrival")]
    sealed class Arrival
    {
        public DateOnly? Day { get; set; }
    }
}
