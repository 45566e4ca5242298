namespace Thornvale.Client.Ui.Framework;

/// <summary>A layer of independent overlays: each comes and goes on its own, and all return when the layer is bound again.</summary>
public sealed class ConditionalPanelManager : Component, IDataPresenter, IModelLayer
{
    [SceneField] PresenterMap _presenterMap = null!;
    readonly Dictionary<object, Overlay> _overlays = new(ReferenceEqualityComparer.Instance);
    bool _active, _bound;

    sealed class Overlay(Component layer, PresenterMap presenters, object model) : LayerPanel(layer, presenters, model)
    {
        public CancellationTokenSource? Transition;
        public bool Leaving;
    }

    public PresenterMap PresenterMap => _presenterMap;

    /// <summary>True from the start of a show to the end of the hide.</summary>
    public bool IsVisible(object model) => _overlays.ContainsKey(model);

    protected override void Awake() => _presenterMap.Leaving += presenter =>
    {
        foreach (var overlay in _overlays.Values.Where(overlay => overlay.Presenter == presenter).ToArray()) Remove(overlay);
    };

    public async Task ShowOverlay(object? model, CancellationToken cancel = default)
    {
        if (model == null) return;
        var overlay = _overlays.GetValueOrDefault(model);
        if (overlay is { Leaving: false }) return;
        overlay ??= _overlays[model] = new(this, _presenterMap, model);
        if (_bound && await Move(overlay, leaving: false, cancel) && _active) overlay.Activate();
    }

    Task IModelLayer.Show(object model) => ShowOverlay(model);

    public async Task HideOverlay(object? model, CancellationToken cancel = default)
    {
        if (model == null || !_overlays.TryGetValue(model, out var overlay) || overlay.Leaving) return;
        if (!_bound || await Move(overlay, leaving: true, cancel)) Remove(overlay);
    }

    /// <returns>False when a newer call, or the layer itself, has taken over.</returns>
    async Task<bool> Move(Overlay overlay, bool leaving, CancellationToken cancel)
    {
        using var transition = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        var before = overlay.Transition;
        (overlay.Transition, overlay.Leaving) = (transition, leaving);
        before?.Cancel();
        if (leaving) overlay.Deactivate(); else overlay.Bind();
        await overlay.Animate(!leaving, null, transition.Token);
        if (overlay.Transition != transition) return false;
        overlay.Transition = null;
        overlay.Presenter.Visible = !leaving;
        return true;
    }

    public void Bind()
    {
        Refuse(_bound, "Already bound!");
        _bound = true;
        foreach (var overlay in _overlays.Values.ToArray())
        {
            overlay.Bind();
            overlay.Presenter.Visible = true;
        }
    }

    public void Unbind()
    {
        Refuse(!_bound, "Already unbound!");
        _bound = false;
        foreach (var overlay in _overlays.Values.ToArray())
        {
            Settle(overlay);
            if (overlay.Leaving)
            {
                Remove(overlay);
                continue;
            }
            overlay.Presenter.Visible = false;
            overlay.Unbind();
        }
    }

    /// <summary>An overlay that is still arriving becomes active when it stands.</summary>
    public void Activate()
    {
        Refuse(_active, "Already active!");
        _active = true;
        foreach (var overlay in _overlays.Values.ToArray())
            if (overlay.Transition == null) overlay.Activate();
    }

    public void Deactivate()
    {
        Refuse(!_active, "Already inactive!");
        _active = false;
        foreach (var overlay in _overlays.Values.ToArray()) overlay.Deactivate();
    }

    void Remove(Overlay overlay)
    {
        Settle(overlay);
        _overlays.Remove(overlay.Model);
        overlay.Close();
    }

    static void Settle(Overlay overlay)
    {
        var transition = overlay.Transition;
        overlay.Transition = null;
        transition?.Cancel();
    }

    static void Refuse(bool wrong, string message)
    {
        if (wrong) throw new InvalidOperationException(message);
    }
}
