namespace Thornvale.Core.Model.State;

public class ArenaDailyChestsData
{
    public long ResetTimestamp { get; set; }
}
