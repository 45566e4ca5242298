using Thornvale.Client.Services.Arena;

namespace Thornvale.Arena.Pvp;

/// <summary>Between two cycles: how far the player has come, and when it goes on.</summary>
public sealed class PvpCycleEndPanel(PvpArena arena)
{
    public string LeagueId => arena.Current.CurrentLeagueId;
    public long NewCycleTimestamp => arena.Current.CurrentCycleStartTimestamp;
}
