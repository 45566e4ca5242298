namespace Thornvale.Server.Players;

/// <summary>Counts the days on which a player has come.</summary>
sealed class DaysOnline(GameClock clock) : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        var today = clock.DayOf(player.Now);
        if (player.Memory<LastDay>().Day == today) return;
        player.Remember<LastDay>().Day = today;
        player.Change(s => s.Commander).DaysOnline++;
    }

    [StoredAs("LastDay")]
    sealed class LastDay
    {
        public DateOnly? Day { get; set; }
    }
}
