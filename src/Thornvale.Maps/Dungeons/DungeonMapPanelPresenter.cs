using Thornvale.Client.Services.Maps;
using HighlightType = Thornvale.Maps.Dungeons.DungeonMapPanel.HighlightType;

namespace Thornvale.Maps.Dungeons;

public sealed class DungeonMapPanelPresenter : PanelBase<DungeonMapPanel>
{
    /// <summary>The dungeons first, then the rifts.</summary>
    [SceneField] DungeonIcon[] _dungeons = null!, _rifts = null!;
    [Inject] RegionService _regionService = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;

    IEnumerable<DungeonIcon> Icons => _dungeons.Concat(_rifts);

    protected override void BindModel()
    {
        Model.OnUnlockTrigger += UnlockRegions;
        DisposeOnUnbind(new GenericDisposable(() => Model.OnUnlockTrigger -= UnlockRegions));
        foreach (var icon in Icons) DisposeOnUnbind(icon.Subscribe(() => Model.SelectRegion(icon.HexMapId)));
        DisposeOnUnbind(_clock.Subscribe(now =>
        {
            var changed = false;
            foreach (var icon in Icons) changed |= icon.ShowTime(now);
            if (!changed) return;
            Model.Refresh();
            if (!Model.DontUnlockOnShow) UnlockRegions();
        }));
        Follow(Model, Refresh);
    }

    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        await base.Show(previous, cancel);
        if (!Model.DontUnlockOnShow) UnlockRegions();
    }

    public override void Activate()
    {
        base.Activate();
        Model.OnHighlightChanged += RefreshHighlight;
        RefreshHighlight();
    }

    public override void Deactivate()
    {
        Model.OnHighlightChanged -= RefreshHighlight;
        Highlight(false);
        base.Deactivate();
    }

    void Refresh()
    {
        foreach (var icon in Icons)
        {
            var id = icon.HexMapId;
            icon.Setup(Model.Regions.GetValueOrDefault(id), _regionService.GetGearSets(id), _regionService.GetStarDusts(id), Model.HasChest(id));
        }
    }

    void UnlockRegions()
    {
        foreach (var icon in Icons)
        {
            if (Model.Regions.GetValueOrDefault(icon.HexMapId) is not { RegionsLockStatus: RegionsLockStatus.ToUnlock }) continue;
            Model.MarkRegionsAsVisited(icon.HexMapId);
            Unlock(icon).Forget();
        }
    }

    /// <summary>Afterwards it steps back to its place.</summary>
    async Task Unlock(DungeonIcon icon)
    {
        await icon.Unlock();
        foreach (var other in Icons) other.Object.ToFront();
    }

    void RefreshHighlight() => Highlight(Model.Highlight == HighlightType.AWAKENING_RIFTS);

    void Highlight(bool on)
    {
        foreach (var icon in _rifts) _objectHighlighter.SetHighlight(icon.Object, on, !on);
    }
}
