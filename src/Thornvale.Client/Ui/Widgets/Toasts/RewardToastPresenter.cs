using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

public sealed class RewardToastPresenter : PanelBase<RewardToast>
{
    [SceneField] Text _message = null!;
    [SceneField] ItemRow _items = null!;

    protected override void BindModel()
    {
        _message.Value = Model.Description;
        _items.Setup(Model.Items);
    }

    protected override void UnbindModel() => _items.Clear();
}
