using Thornvale.Client.Ui.Windows;

namespace Thornvale.Battles.Window.Windows;

public sealed class ColorAffinityWindowPresenter : WindowPresenter<ColorAffinityWindow2>
{
    protected override void Close() => Model.CloseAction();
}
