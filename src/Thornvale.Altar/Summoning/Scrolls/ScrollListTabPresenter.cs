using Thornvale.Altar.Summoning.Wishes;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Altar.Summoning.Scrolls;

public sealed class ScrollListTabPresenter : PanelBase<ScrollListTab>
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] WishlistItemPresenter _wish = null!;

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

    protected override void UnbindModel() => Model.OnChanged -= Refresh;

    void Refresh()
    {
        _wish.Refresh();
        Fill();
    }

    void Fill() => _list.SetContent(Model.Items, item => item.ScrollId);
}
