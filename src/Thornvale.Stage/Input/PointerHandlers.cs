namespace Thornvale.Stage;

// Put these on a component. Each event goes to the nearest object, from the graphic that is hit upwards, that handles it.

public interface IPointerDown { void OnPointerDown(PointerEvent e); }

/// <summary>Comes for every down, wherever the pointer is by then.</summary>
public interface IPointerUp { void OnPointerUp(PointerEvent e); }

/// <summary>Down and up on the same object, without a drag between them and without a long press that was handled.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent e); }

/// <summary>Held still for LongPressSeconds. Returning true spends the press: no click follows.</summary>
public interface ILongPress { float LongPressSeconds { get; } bool OnLongPress(PointerEvent e); }

/// <summary>The pointer came onto this object or one below it.</summary>
public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }
public interface IPointerExit { void OnPointerExit(PointerEvent e); }

/// <summary>A drag begins once the pointer has moved a little with the button down; then the press below it ends without a click.</summary>
public interface IDrag { void OnDrag(PointerEvent e); }
public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }
/// <summary>Ends each drag that began; see PointerEvent.Cancelled.</summary>
public interface IEndDrag { void OnEndDrag(PointerEvent e); }
/// <summary>Something was let go over this object; it comes before OnEndDrag.</summary>
public interface IDrop { void OnDrop(PointerEvent e); }

public interface IScroll { void OnScroll(PointerEvent e); }
