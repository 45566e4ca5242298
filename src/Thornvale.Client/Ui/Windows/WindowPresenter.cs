using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Windows;

/// <summary>A window in the usual frame. Its close button, the curtain and going back all close it.</summary>
public abstract class WindowPresenter<T> : PanelCanvas<T>, IWindowOptions where T : class
{
    [SceneField] WindowFrame _frame = null!;

    protected WindowFrame Frame => _frame;
    public virtual bool UseCurtain => true;
    public virtual bool HideParentWindow => false;
    public virtual bool CanDefaultClose => true;
    public virtual bool ClosesByTap => true;
    public virtual bool TransparentCurtain => false;
    public virtual bool ClosesInLessons => false;

    /// <summary>The close button was pressed.</summary>
    protected abstract void Close();

    protected override void BindModel()
    {
        _frame.CloseClicked += Close;
        DisposeOnUnbind(new GenericDisposable(() => _frame.CloseClicked -= Close));
    }
}
