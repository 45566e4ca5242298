namespace Thornvale.Client.Ui.Framework;

public enum SwitchMode
{
    /// <summary>Hide the old panel, then show the new one.</summary>
    SEQUENTIAL,
    /// <summary>Show the new panel, then hide the old one.</summary>
    REVERSED,
    SIMULTANEOUS,
}

/// <summary>
/// A slot that shows one panel at a time and moves between panels with their animations: the tabs of a window, the content
/// of a screen, the bottom bar. A newer switch completes the running one at once; unbinding discards it.
/// </summary>
public class ExclusivePanelManager : Component, IDataPresenter, IModelLayer, IValue<object?>
{
    [SceneField] SwitchMode _switchMode = SwitchMode.SEQUENTIAL;
    [SceneField] PresenterMap _presenterMap = null!;
    /// <summary>For a layer that keeps clicks from the screen below: its panels stand at once, whether their pictures are ready or not.</summary>
    [SceneField] bool _blocksAtOnce = false;
    bool _active, _bound;
    /// <summary>What the slot shows, or will show when it is bound.</summary>
    object? _model;
    LayerPanel? _current, _next;
    object? _nextModel, _announced;
    CancellationTokenSource? _cancelTransition;

    public PresenterMap PresenterMap => _presenterMap;
    public object? ActivePanel => _model;
    public IPresenter? ActivePresenter => _current?.Presenter;
    public bool TransitionInProgress => _cancelTransition != null;
    /// <summary>What it shows or, as soon as a switch begins, will show.</summary>
    public object? TargetPanel => TransitionInProgress ? _nextModel : _model;
    /// <summary>Another panel has become the target, whoever wanted that: tabs that are highlighted here never stay behind.</summary>
    public event Action<object?>? Changed;

    protected override void Awake() => _presenterMap.Leaving += Drop;

    /// <summary>Sets the first panel before the slot is bound.</summary>
    public void InitializeWith(object? model)
    {
        Refuse(_bound, "Already bound!");
        Refuse(_active, "Already active!");
        Prepare(model);
    }

    public void Bind()
    {
        Refuse(_bound, "Already bound!");
        _bound = true;
        _current ??= Create(_model);
        if (_current == null) return;
        _current.Bind();
        _current.Presenter.Visible = true;
        if (_active) _current.Activate();
    }

    /// <summary>The slot remembers its panel: the next bind shows it again.</summary>
    public void Unbind()
    {
        Refuse(!_bound, "Already unbound!");
        if (TransitionInProgress) CancelTransition(discardNext: true);
        _current?.Close();
        _current = null;
        _bound = false;
    }

    /// <summary>A panel that is still arriving becomes active when it stands.</summary>
    public void Activate()
    {
        Refuse(_active, "Already active!");
        _active = true;
        if (!TransitionInProgress) _current?.Activate();
    }

    public void Deactivate()
    {
        Refuse(!_active, "Already inactive!");
        _active = false;
        _current?.Deactivate();
        _next?.Deactivate();
    }

    /// <summary>Ends when the panel stands. A cancelled switch puts the arriving panel there without its animation.</summary>
    public virtual async Task SwitchTo(object? model, CancellationToken cancel = default)
    {
        if (TransitionInProgress)
        {
            if (ReferenceEquals(model, _nextModel)) return;
            CancelTransition(discardNext: false);
        }
        if (ReferenceEquals(model, _model)) return;
        if (!_bound)
        {
            Prepare(model);
            return;
        }

        _next = Create(model);
        _nextModel = model;
        if (_current != null && _next != null) Image.DrawAhead(_next.Presenter.RectTransform.Object).Forget(); // while the old one leaves
        using var transition = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        _cancelTransition = transition;
        var run = Run(_current, _next, transition.Token);
        Announce();
        await run;
        if (_cancelTransition != transition) return; // a newer switch or an unbind has settled the slot
        if (transition.IsCancellationRequested) CancelTransition(discardNext: false);
        else Settle();
    }

    Task IModelLayer.Show(object model) => SwitchTo(model);

    async Task Run(LayerPanel? leaving, LayerPanel? arriving, CancellationToken cancel)
    {
        // A presenter that draws both panels has to let go of one before it takes the other.
        switch (leaving?.Presenter == arriving?.Presenter ? SwitchMode.SEQUENTIAL : _switchMode)
        {
            case SwitchMode.SEQUENTIAL:
                await Leave(leaving, arriving, cancel);
                if (!cancel.IsCancellationRequested) await Arrive(arriving, leaving, cancel);
                break;
            case SwitchMode.REVERSED:
                await Arrive(arriving, leaving, cancel);
                if (!cancel.IsCancellationRequested) await Leave(leaving, arriving, cancel);
                break;
            case SwitchMode.SIMULTANEOUS:
                await Task.WhenAll(Leave(leaving, arriving, cancel), Arrive(arriving, leaving, cancel));
                break;
        }
    }

    async Task Leave(LayerPanel? panel, LayerPanel? next, CancellationToken cancel)
    {
        if (panel == null) return;
        panel.Deactivate();
        await panel.Animate(false, next?.Presenter, cancel);
        if (cancel.IsCancellationRequested) return;
        panel.Close();
        if (_current == panel) (_current, _model) = (null, null);
    }

    async Task Arrive(LayerPanel? panel, LayerPanel? previous, CancellationToken cancel)
    {
        if (panel == null) return;
        panel.Bind();
        await panel.Animate(true, previous?.Presenter, cancel);
        if (!cancel.IsCancellationRequested && _active) panel.Activate();
    }

    void CancelTransition(bool discardNext)
    {
        _cancelTransition!.Cancel();
        _current?.Close();
        if (discardNext)
        {
            _next?.Close();
            (_next, _nextModel) = (null, null);
        }
        else if (_next != null)
        {
            _next.Bind();
            _next.Presenter.Visible = true;
        }
        Settle();
    }

    void Settle()
    {
        (_current, _model) = (_next, _nextModel);
        (_next, _nextModel) = (null, null);
        _cancelTransition = null;
        if (_active) _current?.Activate();
        Announce();
    }

    /// <summary>The scene of a panel goes, and takes it along.</summary>
    void Drop(IPresenter presenter)
    {
        if (TransitionInProgress) CancelTransition(discardNext: _next?.Presenter == presenter);
        if (_current?.Presenter != presenter) return;
        _current.Close();
        (_current, _model) = (null, null);
        Announce();
    }

    /// <summary>Sets the panel of an unbound slot; the next bind shows it.</summary>
    void Prepare(object? model)
    {
        _current?.Close();
        _current = Create(model);
        _model = model;
        Announce();
    }

    void Announce()
    {
        if (ReferenceEquals(_announced, TargetPanel)) return;
        _announced = TargetPanel;
        Changed?.Invoke(_announced);
    }

    LayerPanel? Create(object? model) => model == null ? null : new(this, _presenterMap, model, drawsAhead: !_blocksAtOnce);

    static void Refuse(bool wrong, string message)
    {
        if (wrong) throw new InvalidOperationException(message);
    }
}
