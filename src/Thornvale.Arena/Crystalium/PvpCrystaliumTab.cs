using Thornvale.Arena.Pvp;

namespace Thornvale.Arena.Crystalium;

/// <summary>Crystals grow here, a row for each statistic and a column for each colour, and strengthen all heroes of that colour.</summary>
public sealed class PvpCrystaliumTab(PvpCrystaliumStatList statList, PvpCrystaliumRespecHeader respecHeader, CrystaliumLesson lesson, GameConfig config,
    SignalBus signals) : SelectableModelBase, IPvpTab, IChanges
{
    public event Action? OnChange;

    public PvpTab Tab => PvpTab.CRYSTALIUM;
    public IReadOnlyList<Statistics> Statistics { get; } = [.. config.PvpCrystaliumConfig.LevelUp.Select(upgrade => upgrade.Statistics).Distinct()];
    public PvpCrystaliumStatList StatList { get; } = statList;
    public PvpCrystaliumRespecHeader RespecHeader { get; } = respecHeader;
    public CrystaliumLesson Lesson => lesson;

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));
        OnChange?.Invoke();
    }

    /// <summary>The player sees what the lesson speaks of.</summary>
    public void Explain() => DisposeOnDeselect(lesson.Begin());
}
