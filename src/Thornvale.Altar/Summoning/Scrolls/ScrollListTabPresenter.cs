using Thornvale.Altar.Summoning.Wishes;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Altar.Summoning.Scrolls;

public sealed class ScrollListTabPresenter : PanelBase<ScrollListTab>
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] WishlistItemPresenter _wish = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    SceneObject? _highlighted;

    public override void Initialize()
    {
        RegisterPresenter(model => model.Wish, _wish);
        _list.SetViews<ScrollRow, ScrollItem>(_row, (row, item) => row.Show(item));
    }

    protected override void BindModel()
    {
        Model.OnChanged += Refresh;
        Fill();
    }

    protected override void UnbindModel()
    {
        Model.OnChanged -= Refresh;
        Highlight(null);
    }

    /// <summary>The rows have their places then, and a lesson can point at one.</summary>
    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        await base.Show(previous, cancel);
        if (HasModel) Refresh();
    }

    void Refresh()
    {
        _wish.Refresh();
        Fill();
        Highlight(Model.HighlightedScrollId is { } scroll ? _list.GetView(scroll)?.Object : null);
    }

    void Fill()
    {
        _list.SetContent(Model.Items, item => item.Key);
        _list.ScrollView!.Vertical = !Model.LockScrolling;
        if (Model is { LockScrolling: true, Items: [var first, ..] }) _list.ScrollTo(first.Key);
    }

    void Highlight(SceneObject? row)
    {
        if (row == _highlighted) return;
        _objectHighlighter.SetHighlight(_highlighted, false);
        _objectHighlighter.SetHighlight(_highlighted = row, true, inputEnabled: true);
        if (row == null) TutorialHandPointerHelper.HideHand(_widgetOverlay);
        else TutorialHandPointerHelper.ShowHand(_widgetOverlay, row.Rect);
    }
}
