namespace Thornvale.Battles.Outcome;

/// <summary>
/// The animation of a result. A click while it plays hurries it to its end; another one closes it, and without a click it closes by itself.
/// </summary>
public abstract class BaseTween : Component
{
    const float CloseSeconds = 5, HurrySpeed = 100, RestSeconds = .5f;
    [SceneField] Text _text = null!;
    [SceneField] Button _button = null!;
    [Inject] ExclusivePanelManager _panels = null!;
    Sequence? _animation;
    Tween? _fadeOutSequence;
    Action? _endAction;

    /// <summary>The player hurries the animation.</summary>
    protected bool Hurried { get; private set; }

    protected abstract Sequence Play(int stars);

    public void Animate(int stars, Action endAction)
    {
        _endAction = endAction;
        _text.Object.SetActive(false);
        _animation = Play(stars).For(this).OnComplete(Finished);
        _button.Clicked += Click;
    }

    public void Skip()
    {
        Hurried = true;
        _animation?.Speed(HurrySpeed);
    }

    void Click()
    {
        if (_animation != null) Skip();
        else Close();
    }

    void Finished()
    {
        _animation = null;
        _text.Object.SetActive(true);
        _fadeOutSequence = _text.FadeTo(.5f, 1).Loops(-1, LoopKind.Yoyo);
        CloseLater().Forget();
    }

    async Task CloseLater()
    {
        try { await Game.Loop.Delay(CloseSeconds, Lifetime); }
        catch (OperationCanceledException) { return; }
        Close();
    }

    /// <summary>Once: the object goes with it.</summary>
    void Close()
    {
        if (_endAction is not { } end) return;
        _endAction = null;
        _fadeOutSequence?.Kill();
        var (panels, result) = (_panels, _panels.ActivePanel);
        LateClicks.Stop(Game, () => !panels.TransitionInProgress && panels.ActivePanel != result, RestSeconds).Forget();
        end();
        Object.Destroy();
        Closed();
    }

    protected virtual void Closed() { }
}
