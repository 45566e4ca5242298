namespace Thornvale.Server.Pvp;

/// <summary>
/// Begins the next cycle when it is due, has the defence fight, closes the chests, and brings the older form of the record up to date
/// when players see that one again.
/// </summary>
sealed class PvpRenewal(PvpCalendar calendar, PvpRecords records, PvpDefence defence, PvpChests chests) : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        if (!PvpRecords.IsSignedUp(player)) return;
        records.ComeBack(player);
        chests.Renew(player);
        var (current, older, now) = (player.State.ArenaPvpParticipantData.CurrentCycle, player.State.PvpData, calendar.CycleAt(player.Now));
        if (current.CycleId != now.CycleId) records.GoOn(player, now); // also back from one that a wrong clock has begun
        else if (records.IsOlder && (older.CurrentCycleId != current.CycleId || older.CurrentLeagueData.CurrentPoints != current.RankingPoints
            || older.CurrentLeagueData.IsCycleFinish != player.Now < current.CycleStartTimestamp)) records.WriteOlder(player);
        defence.CatchUp(player); // afterwards: the last cycle pays the league in which the player has left it
        defence.Forgive(player);
    }
}
