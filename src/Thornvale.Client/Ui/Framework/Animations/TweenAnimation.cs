using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Framework;

/// <summary>Moves the panel itself. A cancelled show leaves it where it is, a cancelled hide off the screen. Behind a curtain nobody waits for it.</summary>
public abstract class TweenAnimation : PanelAnimationBase
{
    [Inject(Optional = true)] NavigationManager? _navigation = null;
    Tween? _running;
    CanvasGroup? _lock;

    /// <summary>Setting it stops a running animation and puts the final state there at once.</summary>
    public sealed override bool Visible
    {
        get => Object.ActiveSelf;
        set
        {
            var running = _running;
            _running = null;
            running?.Kill();
            Settle(value);
            if (value) Lock(false);
            Object.SetActive(value);
        }
    }

    public override async Task Show(IPresenter self, IPresenter? previous, CancellationToken cancel)
    {
        if (_navigation is { Covered: true })
        {
            Visible = true;
            return;
        }
        Lock(false);
        Object.SetActive(true);
        await Play(StartShow(self, previous), cancel);
    }

    public sealed override async Task Hide(IPresenter self, IPresenter? next, CancellationToken cancel)
    {
        if (_navigation is { Covered: true })
        {
            Visible = false;
            return;
        }
        Lock(true);
        if (await Play(StartHide(self, next), cancel)) Object.SetActive(false);
    }

    /// <summary>What is leaving takes no clicks: the second one of a double click would do again what sent it away.</summary>
    void Lock(bool leaving)
    {
        if (leaving) _lock ??= Object.Get<CanvasGroup>() ?? Object.Add<CanvasGroup>();
        if (_lock != null) _lock.Interactable = !leaving;
    }

    /// <summary>The final state, shown or hidden.</summary>
    protected abstract void Settle(bool visible);
    protected abstract Tween StartShow(IPresenter self, IPresenter? previous);
    protected abstract Tween StartHide(IPresenter self, IPresenter? next);

    /// <summary>False when something newer has taken over.</summary>
    async Task<bool> Play(Tween tween, CancellationToken cancel)
    {
        var before = _running;
        _running = tween;
        before?.Kill();
        await tween.Wait(cancel);
        if (_running != tween) return false;
        _running = null;
        return true;
    }
}
