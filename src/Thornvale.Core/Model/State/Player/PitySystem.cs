namespace Thornvale.Core.Model.State;

/// <summary>How long the player has been without luck, by scroll.</summary>
public class PitySystem
{
    [Replaced] public Dictionary<string, int> UnluckyScrollsStreak { get; set; } = [];

    public void Reset() => UnluckyScrollsStreak.Clear();
}
