using HighlightType = Thornvale.Maps.Regions.RegionMapTopBar.HighlightType;

namespace Thornvale.Maps.Regions;

public sealed class RegionMapTopBarPresenter : PanelBase<RegionMapTopBar>
{
    const float FromBelow = 265;

    [SceneField] DropDown _difficulty = null!;
    [SceneField] LessonPointer _lesson = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        _difficulty.Changed += Model.Select;
        _difficulty.Refused += Model.Refuse;
        _difficulty.Clicked += Open;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            _difficulty.Changed -= Model.Select;
            _difficulty.Refused -= Model.Refuse;
            _difficulty.Clicked -= Open;
        }));
        Follow(Model, Refresh);

        void Open() => Model.OnDropDownOpened?.Invoke();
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
        PointAt(null);
        base.Deactivate();
    }

    void Refresh()
    {
        _difficulty.Object.SetActive(Model.Mode == BattleType.HEX_MAP);
        _difficulty.Options = [.. Model.Elements.Select(element => _texts.GetText(element))];
        _difficulty.Inactive = Model.InactiveElements;
        _difficulty.SetSilently(Model.Selected);
    }

    void RefreshHighlight()
    {
        _difficulty.StaysOpen = Model.Highlight > HighlightType.DIFFICULTY_DROPDOWN;
        PointAt(Model.Highlight switch
        {
            HighlightType.NONE => null,
            HighlightType.DIFFICULTY_DROPDOWN => _difficulty.Object,
            _ => _difficulty.GetItem(Model.Highlight - HighlightType.DIFFICULTY_DROPDOWN),
        });
    }

    void PointAt(SceneObject? target)
    {
        _lesson.PointAt(target, FromBelow);
        if (target == null) _difficulty.Close();
    }
}
