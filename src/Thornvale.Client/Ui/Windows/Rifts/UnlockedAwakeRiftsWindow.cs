using Thornvale.Client.Services.Maps;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>The rifts that the player has opened for a price, and how long each stays open. It closes with the last of them.</summary>
/// <param name="riftClickedAction">Leads to the rift with this map.</param>
public sealed class UnlockedAwakeRiftsWindow(WindowStack windowStack, IServerClock serverClock, RegionService regionService, Action<string> riftClickedAction)
    : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    /// <summary>The first to close comes first.</summary>
    public IReadOnlyList<Region> UnlockedRifts { get; private set; } = [];

    public string[] GetStarDusts(Region rift) => regionService.GetStarDusts(rift.Config);
    public long TimeToClose(Region rift) => rift.EndTimestamp - serverClock.CurrentServerTime;

    public override void Selected()
    {
        base.Selected();
        DisposeOnDeselect(serverClock.Subscribe(_ => RefreshTimers()));
        RefreshTimers();
    }

    void RefreshTimers()
    {
        UnlockedRifts = [.. regionService.GetAwakeRiftsUnlockedByPlayer().Where(rift => TimeToClose(rift) > 0).OrderBy(rift => rift.EndTimestamp)];
        if (UnlockedRifts.Count == 0) Close();
        else OnChange?.Invoke();
    }

    public void Close() => windowStack.Close(this).Forget();

    public void RiftClickedAction(string hexMapId)
    {
        Close();
        riftClickedAction(hexMapId);
    }
}
