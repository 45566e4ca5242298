using Thornvale.Altar.Summoning.Wishes;

namespace Thornvale.Altar.Summoning.Scrolls;

public sealed class ScrollListTabPresenter : PanelBase<ScrollListTab>
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] WishlistItemPresenter _wish = null!;
    [SceneField] LessonPointer _lesson = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.Wish, _wish);
        _list.SetViews<ScrollRow, ScrollItem>(_row, (row, item) => row.Show(item));
    }

    protected override void BindModel()
    {
        Model.OnChange += Refresh;
        Fill();
    }

    protected override void UnbindModel()
    {
        Model.OnChange -= Refresh;
        _lesson.PointAt(null);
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
        _lesson.PointAt(Model.HighlightedScrollId is { } scroll ? _list.GetView(scroll)?.Object : null);
    }

    void Fill()
    {
        _list.SetContent(Model.Items, item => item.Key);
        _list.ScrollView!.Vertical = !Model.LockScrolling;
        if (Model is { LockScrolling: true, Items: [var first, ..] }) _list.ScrollTo(first.Key);
    }
}
