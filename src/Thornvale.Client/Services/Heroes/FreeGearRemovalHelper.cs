namespace Thornvale.Client.Services.Heroes;

/// <summary>Whether taking gear off costs nothing now, and how long it stays so.</summary>
public sealed class FreeGearRemovalHelper(Gamestate gamestate, IServerClock clock)
{
    public bool IsFreeGearRemovalActive() => gamestate.IsGearRemovalFree(clock.CurrentServerTime);

    /// <summary>0 or less when it is not free now.</summary>
    public long GetSecondsToFinish() => gamestate.GetFreeGearRemovalEnd(clock.CurrentServerTime) - clock.CurrentServerTime;
}
