namespace Thornvale.Arena.Dragons;

/// <summary>Room for a mission that the player does not have yet.</summary>
/// <param name="UnlockAtLevel">The tavern's level that brings it; 0 when the pass does.</param>
/// <param name="Index">Tells those of the pass apart.</param>
public sealed record LockedTavernMission(int UnlockAtLevel, int Index = 0)
{
    public bool LockedByTavernPass => UnlockAtLevel == 0;
}
