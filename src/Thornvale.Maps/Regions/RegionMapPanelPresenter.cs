using Thornvale.Client.Services.Maps;

namespace Thornvale.Maps.Regions;

public sealed class RegionMapPanelPresenter : PanelBase<RegionMapPanel>
{
    const int StepsBetweenRegions = 3;

    [SceneField] RegionIconView[] _regions = null!;
    [SceneField] SceneObject _road = null!;
    [SceneField] Sprite _openStep = null!, _closedStep = null!;
    [SceneField] LessonPointer _lesson = null!;
    [Inject] RegionService _regionService = null!;
    [Inject] ILog _log = null!;

    protected override void BindModel()
    {
        Model.OnExplicitUnlock += UnlockRegions;
        Model.OnHintedUnlocking += HintUnlockingRegion;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            Model.OnExplicitUnlock -= UnlockRegions;
            Model.OnHintedUnlocking -= HintUnlockingRegion;
            Model.UnlockingInProgress = Model.HintingInProgress = false;
        }));
        foreach (var region in _regions) DisposeOnUnbind(region.Subscribe(() => Model.SelectRegionAction(region.HexMapId)));
        Follow(Model, Refresh);
    }

    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        await base.Show(previous, cancel);
        if (Model.CenterOnRegion.Length == 0) UnlockRegions();
        else HintUnlockingRegion();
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
        base.Deactivate();
    }

    void Refresh()
    {
        if (Model.UnlockingInProgress) return;
        foreach (var view in _regions)
        {
            if (Model.Regions.TryGetValue(view.HexMapId, out var state))
                view.Setup(state, _regionService.GetGearSets(view.HexMapId), Model.CanBeClaimed(view.HexMapId));
            else _log.Warn($"Region not found for id {view.HexMapId}");
        }
        foreach (var (place, step) in _road.Children.Index())
            step.Get<Image>()!.Sprite = IsOpen(place / StepsBetweenRegions + 1) ? _openStep : _closedStep;

        bool IsOpen(int region) => region < Model.Regions.Count && Model.Regions.GetAt(region).Value.RegionsLockStatus == RegionsLockStatus.Unlocked;
    }

    /// <summary>Who has shown himself steps back to his place.</summary>
    void Arrange()
    {
        foreach (var view in _regions) view.Object.ToFront();
        _road.ToFront();
    }

    void UnlockRegions()
    {
        foreach (var view in _regions)
            if (Model.Regions.GetValueOrDefault(view.HexMapId) is { RegionsLockStatus: RegionsLockStatus.ToUnlock }) UnlockAnimation(view).Forget();
    }

    async Task UnlockAnimation(RegionIconView view)
    {
        Model.UnlockingInProgress = true;
        _regionService.VisitRegion(view.HexMapId);
        await view.Unlock();
        if (!HasModel) return; // the player has gone on meanwhile
        Arrange();
        Model.UnlockRegionAnimationDoneAction(view.HexMapId);
        Model.UnlockingInProgress = false;
        Model.Refresh();
    }

    /// <summary>Shows where something opens.</summary>
    void HintUnlockingRegion()
    {
        if (Model.HintingInProgress) return;
        var view = Array.Find(_regions, view => view.HexMapId == Model.CenterOnRegion);
        if (view != null && Model.Regions.TryGetValue(view.HexMapId, out var state)) Hint(view, state.RegionsLockStatus).Forget();
    }

    async Task Hint(RegionIconView view, RegionsLockStatus status)
    {
        Model.HintingInProgress = true;
        await view.HintUnlocking(status);
        if (!HasModel) return;
        Arrange();
        Model.TellPlace(view.HexMapId);
        Model.HintingInProgress = false;
        Model.AnimationDone();
    }

    void RefreshHighlight() =>
        _lesson.PointAt(Model.HighlightedRegion.Length > 0 ? Array.Find(_regions, view => view.HexMapId == Model.HighlightedRegion)?.Object : null);
}
