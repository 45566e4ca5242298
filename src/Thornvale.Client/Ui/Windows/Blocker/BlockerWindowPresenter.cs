using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Client.Ui.Windows;

public sealed class BlockerWindowPresenter : PanelCanvas<BlockerWindow>, IWindowOptions
{
    [SceneField] ProcessingPanelPresenter _processing = null!;

    public bool CanDefaultClose => false;

    protected override void BindModel()
    {
        _processing.Bind(new ProcessingPanel { Animation = Model.Animation });
        _processing.Visible = true;
    }

    protected override void UnbindModel() => _processing.Unbind();
}
