using Thornvale.Arena.Pvp;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Arena.Crystalium;

/// <summary>Crystals grow here, a row for each statistic and a column for each colour, and strengthen all heroes of that colour.</summary>
public sealed class PvpCrystaliumTab : SelectableModelBase, IPvpTab, IChanges
{
    readonly SignalBus _signals;
    readonly CrystaliumLesson _lesson;

    public PvpCrystaliumTab(PvpCrystaliumStatList statList, PvpCrystaliumRespecHeader respecHeader, CrystaliumLesson lesson, GameConfig config, SignalBus signals)
    {
        (StatList, RespecHeader, _lesson, _signals) = (statList, respecHeader, lesson, signals);
        Statistics = [.. config.PvpCrystaliumConfig.LevelUp.Select(upgrade => upgrade.Statistics).Distinct()];
    }

    public event Action? OnChange;

    public PvpTab Tab => PvpTab.CRYSTALIUM;
    public IReadOnlyList<Statistics> Statistics { get; }
    public PvpCrystaliumStatList StatList { get; }
    public PvpCrystaliumRespecHeader RespecHeader { get; }
    public CrystaliumLesson Lesson => _lesson;

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));
        OnChange?.Invoke();
        DisposeOnDeselect(_lesson.Begin());
    }
}
