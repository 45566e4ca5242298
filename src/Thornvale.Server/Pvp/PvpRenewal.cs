namespace Thornvale.Server.Pvp;

/// <summary>
/// Begins the next cycle when it is due, has the defence fight, closes the chests, and brings the older form of the record up to date
/// when players see that one again.
/// </summary>
sealed class PvpRenewal(PvpRecords records, PvpDefence defence, PvpChests chests) : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        if (!PvpRecords.IsSignedUp(player)) return;
        records.ComeBack(player);
        chests.Renew(player);
        records.GoOn(player);
        var (current, older) = (player.State.ArenaPvpParticipantData.CurrentCycle, player.State.PvpData);
        if (records.IsOlder && (older.CurrentCycleId != current.CycleId || older.CurrentLeagueData.CurrentPoints != current.RankingPoints
            || older.CurrentLeagueData.IsCycleFinish != player.Now < current.CycleStartTimestamp
            || older.DefenseBackgrounds.Count != player.State.ArenaPvpParticipantData.AvailableDefenseBackgrounds.Length)) records.WriteOlder(player);
        defence.CatchUp(player);
        defence.Forgive(player);
    }
}
