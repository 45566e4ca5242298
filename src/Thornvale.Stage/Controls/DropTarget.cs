namespace Thornvale.Stage;

/// <summary>A place that takes what is dropped on it.</summary>
public sealed class DropTarget : Component, IDrop
{
    /// <summary>Without it everything is taken.</summary>
    public Func<Draggable, bool>? Accepts { get; set; }
    /// <summary>Puts the object where it belongs now.</summary>
    public event Action<Draggable>? Dropped;

    public void OnDrop(PointerEvent e)
    {
        if (e.Dragged?.Get<Draggable>() is not { IsCarried: true } thing || Accepts?.Invoke(thing) == false) return;
        thing.Taken = true;
        Dropped?.Invoke(thing);
    }
}
