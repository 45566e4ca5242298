namespace Thornvale.Server.Players;

/// <summary>Others read how long ago a player was here.</summary>
[StoredAs("LastVisit")]
public sealed class LastVisit
{
    public long Time { get; set; }

    /// <summary>When another player was here last. A clock that was ahead then has told a time that is still to come.</summary>
    public static long Of(int player, PlayerStore players, long now) => Math.Min(players.Recall<LastVisit>(player).Time, now);
}

sealed class Visits : Renewal
{
    const int Minute = 60;

    public override void Renew(PlayerRequest player)
    {
        if (Math.Abs(player.Now - player.Memory<LastVisit>().Time) >= Minute) player.Remember<LastVisit>().Time = player.Now;
    }
}
