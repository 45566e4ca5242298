namespace Thornvale.Heroes;

/// <summary>The old statistics of a piece, or the new ones? Only a choice closes it.</summary>
public sealed class GearRerollSelectStatsWindow(WindowStack windowStack, Gear gear, IReadOnlyList<StatisticsModification> newSubStats)
    : IChanges, IQuestion<GearRerollSelectStatsWindow.SelectionOption>
{
    public enum SelectionOption { NONE, CURRENT, NEW }

    public event Action? OnChange;

    public Gear Gear => gear;
    public IReadOnlyList<StatisticsModification> CurrentSubStats { get; } = gear.AdditionalStats;
    public IReadOnlyList<StatisticsModification> NewSubStats => newSubStats;
    public SelectionOption SelectSubStat { get; private set; }

    /// <summary>A second click takes the choice back.</summary>
    public void ToggleSubStat(SelectionOption option)
    {
        SelectSubStat = SelectSubStat == option ? SelectionOption.NONE : option;
        OnChange?.Invoke();
    }

    public Task ConfirmAction() => SelectSubStat == SelectionOption.NONE ? Task.CompletedTask : windowStack.Answer(this, SelectSubStat);
}
