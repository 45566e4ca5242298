namespace Thornvale.Stage;

/// <summary>Has a value that changes, such as a control that the player operates.</summary>
public interface IValue<T>
{
    event Action<T>? Changed;
}
