namespace Thornvale.Battles.Window.Windows;

public sealed class QueueWindowPresenter : WindowPresenter<QueueWindow2>
{
    protected override void Close() => Model.CloseAction();
}
