using Thornvale.Client.Ui.Framework;

namespace Thornvale.Altar.Summoning.Scrolls;

public sealed class ScrollListTabPresenter : PanelBase<ScrollListTab>
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;

    public override void Initialize() => _list.SetViews<ScrollRow, ScrollItem>(_row, (row, item) => row.Show(item));

    protected override void BindModel()
    {
        Model.OnChanged += Refresh;
        Refresh();
    }

    protected override void UnbindModel() => Model.OnChanged -= Refresh;

    void Refresh() => _list.SetContent(Model.Items, item => item.ScrollId);
}
