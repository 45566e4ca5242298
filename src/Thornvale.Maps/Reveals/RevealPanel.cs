namespace Thornvale.Maps.Reveals;

/// <summary>A celebration that fills the screen until the player goes on.</summary>
public abstract class RevealPanel
{
    public event Action? OnSkipAnimation;

    public bool CanSkip { get; init; }

    /// <summary>It goes by itself: nobody sits there while battles repeat.</summary>
    public bool DontWaitForConfirmation { get; init; }

    /// <summary>During lessons a hand points at the button.</summary>
    public bool HighlightConfirmation { get; init; }
    public Action? OnCompleted { get; init; }
    public bool AnimationCompleted { get; private set; }

    public void TrySkipAnimation()
    {
        if (CanSkip && !AnimationCompleted) OnSkipAnimation?.Invoke();
    }

    /// <summary>The back key.</summary>
    public bool TrySkip()
    {
        if (AnimationCompleted) OnCompleted?.Invoke();
        else TrySkipAnimation();
        return true;
    }

    public void CompleteAnimation()
    {
        AnimationCompleted = true;
        if (DontWaitForConfirmation) OnCompleted?.Invoke();
    }

    public void ContinueAction()
    {
        AnimationCompleted = true;
        OnCompleted?.Invoke();
    }
}
