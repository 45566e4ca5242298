namespace Thornvale.Battles.Window.Windows;

/// <summary>Explains a rage.</summary>
/// <param name="title">The key of the title.</param>
/// <param name="description">The key of the text.</param>
public sealed class TitanRageInfoWindow(WindowStack windowStack, string title, string description)
{
    public string Title => title;
    public string Description => description;

    public void CloseAction() => windowStack.Pop().Forget();
}
