namespace Thornvale.Core.Model.State;

public class PlaytimeRewards
{
    public int Id { get; set; }
    public int[] ClaimedRewards { get; set; } = [];
    /// <summary>Seconds of play that the server has counted.</summary>
    public int SyncedTime { get; set; }
    public long EndTimestamp { get; set; }
}
