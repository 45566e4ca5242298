namespace Thornvale.Battles.Window.Windows;

public sealed class QueueWindowPresenter : BattleWindowPresenter<QueueWindow2>
{
    protected override void Close() => Model.CloseAction();
}
