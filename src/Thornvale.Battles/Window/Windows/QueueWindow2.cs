namespace Thornvale.Battles.Window.Windows;

/// <summary>Explains the order of turns.</summary>
public sealed class QueueWindow2(WindowStack windowStack)
{
    public void CloseAction() => windowStack.Pop().Forget();
}
