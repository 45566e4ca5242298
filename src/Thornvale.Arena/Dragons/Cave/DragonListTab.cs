using Thornvale.Client.Contracts.Dragons;
using Thornvale.Client.Services.Dragons;

namespace Thornvale.Arena.Dragons;

/// <summary>All dragons that there are. Those of others only open an eye.</summary>
public sealed class DragonListTab(DragonsService dragons, CreatureWindowManager creatures, SignalBus signals, Lazy<DragonsFeature> feature)
    : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    public IReadOnlyList<DragonSlot> DragonSlots { get; private set; } = [];

    /// <summary>A lesson points at the player's first dragon: the list stands still.</summary>
    public bool HighlightEnabled { get; private set; }

    public void PointAtFirst(bool on)
    {
        HighlightEnabled = on;
        Refresh();
    }

    public override void Selected()
    {
        Refresh();
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
    }

    void Refresh()
    {
        DragonSlots = [.. dragons.GetAllDragons().Select(dragon => new DragonSlot(dragon, false, ShowDragonDetailsWindow, _ => OpenDragonDetails(dragon)))];
        if (HighlightEnabled) DragonSlots.FirstOrDefault(slot => slot.DragonData.Unlocked)?.SetHighlight(true);
        OnChange?.Invoke();
    }

    void ShowDragonDetailsWindow(DragonData dragon) => creatures.OpenDragonDetailsWindow(dragon).Forget();

    void OpenDragonDetails(DragonData dragon)
    {
        if (!dragon.Unlocked) ShowDragonDetailsWindow(dragon);
        else feature.Value.GoOn(new() { OpenTab = DragonsFeatureParameters.Tab.DRAGONS },
            new DragonsFeatureParameters { OpenDragonDetailsWithId = dragon.DragonId });
    }
}
