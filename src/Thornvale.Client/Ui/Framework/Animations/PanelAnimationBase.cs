using Thornvale.Stage;

namespace Thornvale.Client.Ui.Framework;

/// <summary>Brings a presenter on and off the screen in its place. Cancelling an animation leaves it where it is.</summary>
public abstract class PanelAnimationBase : Component
{
    Tween? _running;

    /// <summary>Setting it stops a running animation and puts the final state there at once.</summary>
    public bool Visible
    {
        get => Object.ActiveSelf;
        set
        {
            _running?.Kill();
            _running = null;
            Settle(value);
            Object.SetActive(value);
        }
    }

    public virtual async Task Show(IPresenter self, IPresenter? previous, CancellationToken cancel)
    {
        Object.SetActive(true);
        await Play(StartShow(self, previous), cancel);
    }

    public async Task Hide(IPresenter self, IPresenter? next, CancellationToken cancel)
    {
        await Play(StartHide(self, next), cancel);
        Object.SetActive(false);
    }

    /// <summary>The final state, shown or hidden.</summary>
    protected abstract void Settle(bool visible);
    protected abstract Tween StartShow(IPresenter self, IPresenter? previous);
    protected abstract Tween StartHide(IPresenter self, IPresenter? next);

    async Task Play(Tween tween, CancellationToken cancel)
    {
        _running = tween;
        await tween.Wait(cancel);
        if (_running == tween) _running = null;
    }
}
