using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Services.Resources;

/// <summary>Counts what a screen spends. A click tells more.</summary>
public abstract class ResourcesTopBar(GameResourcesWindow window, CardAssetsTab tab, SignalBus signals) : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    /// <summary>The name of each is the item whose picture stands for all that were counted.</summary>
    public abstract IReadOnlyList<GameItem> Resources { get; }

    public override void Selected() => DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));

    public Task OpenCardAssets() => window.Open(tab);
}
