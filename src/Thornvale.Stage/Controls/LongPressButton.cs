namespace Thornvale.Stage;

/// <summary>A button that can also be held. A handled long press is no click.</summary>
public class LongPressButton : Button, ILongPress
{
    /// <summary>Seconds.</summary>
    public float LongPressDelay { get; set; } = .5f;
    public event Action? LongPressed;

    float ILongPress.LongPressSeconds => LongPressDelay;

    bool ILongPress.OnLongPress(PointerEvent e)
    {
        if (!Reacts || LongPressed == null) return false;
        LongPressed();
        return true;
    }
}
