namespace Thornvale.Stage;

/// <summary>A control with a value that the player changes.</summary>
public interface IValueControl<T>
{
    event Action<T>? Changed;
}
