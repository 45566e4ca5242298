using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Panels;

public sealed class SimpleDialogPanelPresenter : PanelCanvasGroup<SimpleDialogPanel>
{
    [SceneField] DialogBox _box = null!;
    [SceneField] TitleRibbon _header = null!;

    protected override void BindModel()
    {
        _header.Object.SetActive(Model.Header.Length > 0);
        _header.TitleIds = Model.Header;
        DisposeOnUnbind(_box.Show(Model));
    }
}
