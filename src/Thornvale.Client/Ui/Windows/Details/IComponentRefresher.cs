namespace Thornvale.Client.Ui.Windows;

/// <summary>Something whose goods change while a window shows one of them.</summary>
public interface IComponentRefresher
{
    event Action? ComponentRefreshed;
}
