using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Core.Shared;
using Thornvale.Stage;

namespace Thornvale.Battles.Window.Windows;

/// <summary>A window over a running battle. Its close button, the curtain and going back all close it.</summary>
public abstract class BattleWindowPresenter<T> : PanelCanvas<T>, IWindowOptions where T : class
{
    [SceneField] WindowFrame _frame = null!;

    public bool UseCurtain => true;
    public bool HideParentWindow => false;
    public virtual bool CanDefaultClose => true;
    public bool TransparentCurtain => false;

    protected abstract void Close();

    protected override void BindModel()
    {
        _frame.CloseClicked += Close;
        DisposeOnUnbind(new GenericDisposable(() => _frame.CloseClicked -= Close));
    }
}
