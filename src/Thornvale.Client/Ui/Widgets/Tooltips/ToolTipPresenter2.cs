using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

public sealed class ToolTipPresenter2 : PanelBase<ToolTip2>
{
    [SceneField] LocalizableText _message = null!;

    protected override void BindModel() => _message.IDS = Model.Message;
}
