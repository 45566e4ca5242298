namespace Thornvale.Battles.Window.Windows;

public sealed class ColorAffinityWindowPresenter : BattleWindowPresenter<ColorAffinityWindow2>
{
    protected override void Close() => Model.CloseAction();
}
