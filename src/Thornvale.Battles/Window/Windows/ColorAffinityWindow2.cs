namespace Thornvale.Battles.Window.Windows;

/// <summary>Shows which colour is strong against which.</summary>
public sealed class ColorAffinityWindow2(WindowStack windowStack)
{
    public void CloseAction() => windowStack.Pop().Forget();
}
