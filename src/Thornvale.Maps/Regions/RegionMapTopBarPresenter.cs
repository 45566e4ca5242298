using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Shared;
using HighlightType = Thornvale.Maps.Regions.RegionMapTopBar.HighlightType;

namespace Thornvale.Maps.Regions;

public sealed class RegionMapTopBarPresenter : PanelBase<RegionMapTopBar>
{
    const float FromTheRight = 265;

    [SceneField] DropDown _difficulty = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    SceneObject? _highlighted;

    protected override void BindModel()
    {
        Model.OnChanged += Refresh;
        _difficulty.Changed += Model.Select;
        _difficulty.Clicked += Open;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            Model.OnChanged -= Refresh;
            _difficulty.Changed -= Model.Select;
            _difficulty.Clicked -= Open;
        }));
        Refresh();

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
        Highlight(null);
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
        Highlight(Model.Highlight switch
        {
            HighlightType.NONE => null,
            HighlightType.DIFFICULTY_DROPDOWN => _difficulty.Object,
            _ => _difficulty.GetItem(Model.Highlight - HighlightType.DIFFICULTY_DROPDOWN),
        });
    }

    void Highlight(SceneObject? target)
    {
        if (target == _highlighted) return;
        if (_highlighted != null)
        {
            _objectHighlighter.SetHighlight(_highlighted, false, true);
            TutorialHandPointerHelper.HideHand(_widgetOverlay);
        }
        _highlighted = target;
        if (target == null)
        {
            _difficulty.Close();
            return;
        }
        _objectHighlighter.SetHighlight(target, true, true);
        TutorialHandPointerHelper.ShowHand(_widgetOverlay, target.Rect, FromTheRight);
    }
}
