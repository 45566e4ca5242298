namespace Thornvale.Client.Services.Arena;

/// <param name="Progress">Today's battles.</param>
/// <param name="MaxProgress">Those that the last chest asks for.</param>
public sealed record DailyArenaChestsProgress(int Progress, int MaxProgress, IReadOnlyList<DailyArenaThresholdChest> Chests, bool HasWaitingRewardsFromPreviousDay);
