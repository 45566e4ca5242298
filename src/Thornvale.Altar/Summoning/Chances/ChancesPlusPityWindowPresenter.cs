using System.Globalization;

namespace Thornvale.Altar.Summoning.Chances;

public sealed class ChancesPlusPityWindowPresenter : WindowPresenter<ChancesPlusPityWindow>
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] SceneObject _chances = null!, _pity = null!;
    [SceneField] RectTransform _rows = null!;
    [SceneField] Template _row = null!;
    [SceneField] LocalizableText _explanation = null!;
    [SceneField] ActionButton _mercy = null!;
    [SceneField] GenericActionButton _ok = null!;
    readonly List<DropRateRow> _views = [];

    public override void Initialize() => RegisterPresenter(model => model.TabBar, _tabBar);

    protected override void Close() => Model.CloseAction();

    protected override void BindModel()
    {
        base.BindModel();
        while (_views.Count < Model.Rows.Count) _views.Add(_row.Instantiate<DropRateRow>(_rows.Object));
        foreach (var (place, view) in _views.Index())
        {
            view.Object.SetActive(place < Model.Rows.Count);
            if (place < Model.Rows.Count) view.Setup(Model.Rows[place], dark: place % 2 == 1);
        }
        _explanation.SetIdsWithParams(Model.Pity, [(Model.Guarantee - 1).ToString(CultureInfo.InvariantCulture)]);
        _ok.Setup(Model.Button);
        DisposeOnUnbind(_ok.Subscribe(Model.CloseAction));
        DisposeOnUnbind(_mercy.Subscribe(Model.ShowMercy));
        var bar = Model.TabBar;
        Fit();
        bar.OnChange += ShowTab;
        DisposeOnUnbind(new GenericDisposable(() => bar.OnChange -= ShowTab));
        ShowTab();
    }

    /// <summary>Who has scrolls of every kind reads a longer table.</summary>
    void Fit()
    {
        const float smallest = 980;
        _chances.SetActive(true);
        Frame.Object.LayoutNow();
        Frame.Rect.SetSize(Frame.Rect.Size with { Y = Math.Max(smallest, Frame.Rect.Size.Y + _rows.Size.Y - _chances.Rect.Size.Y) });
    }

    void ShowTab()
    {
        _chances.SetActive(Model.TabBar.CurrentTab == 0);
        _pity.SetActive(Model.TabBar.CurrentTab == 1);
    }
}
