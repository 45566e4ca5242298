namespace Thornvale.Arena.Pvp;

/// <summary>What each victory in a row adds to the points of the next one.</summary>
/// <param name="winStreakPercentsPerLevel">By level, with none first.</param>
public sealed class WinStreakInfoWindow(WindowStack windowStack, int currentWinStreakLevel, IReadOnlyList<float> winStreakPercentsPerLevel)
{
    public int CurrentWinStreakLevel => currentWinStreakLevel;
    public IReadOnlyList<float> WinStreakPercentsPerLevel => winStreakPercentsPerLevel;

    public Task Close() => windowStack.Close(this);
}
