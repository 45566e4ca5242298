namespace Thornvale.Server.Quests;

/// <summary>
/// Counts what a player has done for one kind of tasks, after a request and before its answer is written. Every class that derives from this one is found by
/// itself. <see cref="QuestCount"/> tells how far a quest has come.
/// </summary>
public abstract class Tally
{
    public abstract void Count(PlayerRequest player);
}
