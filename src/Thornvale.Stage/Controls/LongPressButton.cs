namespace Thornvale.Stage;

/// <summary>A button that can also be held. A handled long press is no click.</summary>
public class LongPressButton : Button, ILongPress
{
    /// <summary>Seconds.</summary>
    public float LongPressDelay { get; set; } = .5f;
    /// <summary>Seconds between two times of <see cref="Held"/>.</summary>
    public float HoldStep { get; set; } = .2f;

    public event Action? LongPressed;
    /// <summary>Again and again after the long press, until the button is released.</summary>
    public event Action? Held;

    float ILongPress.LongPressSeconds => LongPressDelay;

    bool ILongPress.OnLongPress(PointerEvent e)
    {
        if (!Reacts || Busy || LongPressed == null && Held == null) return false;
        LongPressed?.Invoke();
        if (Held != null) Repeat().Forget();
        return true;
    }

    async Task Repeat()
    {
        int press = Game.Input.Releases;
        while (true)
        {
            await Game.Loop.Delay(HoldStep, Lifetime);
            if (Game.Input.Releases != press || !Reacts) return;
            Held?.Invoke();
        }
    }
}
