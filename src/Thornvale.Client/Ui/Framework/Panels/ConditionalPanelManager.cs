using Thornvale.Stage;

namespace Thornvale.Client.Ui.Framework;

/// <summary>A layer of independent overlays: each comes and goes on its own, and all return when the layer is bound again.</summary>
public sealed class ConditionalPanelManager : Component, IDataPresenter
{
    [SceneField] PresenterMap _presenterMap = null!;
    readonly Dictionary<object, Overlay> _overlays = new(ReferenceEqualityComparer.Instance);
    bool _active, _bound;

    sealed class Overlay(LayerPanel panel)
    {
        public readonly LayerPanel Panel = panel;
        /// <summary>False once a hide was asked for: then the overlay goes, whatever cuts its animation short.</summary>
        public bool Wanted = true;
        public CancellationTokenSource? Transition;
    }

    public PresenterMap PresenterMap => _presenterMap;

    /// <summary>True from the start of a show to the end of the hide.</summary>
    public bool IsVisible(object model) => _overlays.ContainsKey(model);

    public async Task ShowOverlay(object? model, CancellationToken cancel = default)
    {
        if (model == null) return;
        if (!_overlays.TryGetValue(model, out var overlay))
            _overlays[model] = overlay = new(new(this, model, _presenterMap.CreatePresenter(model)));
        else if (overlay.Transition == null) return;
        overlay.Wanted = true;
        if (!_bound) return;

        using var transition = Begin(overlay, cancel);
        overlay.Panel.Bind();
        await overlay.Panel.Animate(true, null, transition.Token);
        if (overlay.Transition != transition) return; // a newer call, or the layer itself, has taken over
        overlay.Transition = null;
        overlay.Panel.Presenter.Visible = true;
        if (_active) overlay.Panel.Activate();
    }

    public async Task HideOverlay(object? model, CancellationToken cancel = default)
    {
        if (model == null || !_overlays.TryGetValue(model, out var overlay)) return;
        overlay.Wanted = false;
        using var transition = Begin(overlay, cancel);
        overlay.Panel.Deactivate();
        await overlay.Panel.Animate(false, null, transition.Token);
        if (overlay.Wanted || overlay != _overlays.GetValueOrDefault(model)) return; // shown again, or already gone
        overlay.Transition = null;
        overlay.Panel.Presenter.Visible = false;
        overlay.Panel.Unbind();
        _overlays.Remove(model);
        _presenterMap.DestroyPresenter(model, overlay.Panel.Presenter);
    }

    public void Bind()
    {
        Refuse(_bound, "Already bound!");
        RefuseTransitions();
        _bound = true;
        foreach (var overlay in _overlays.Values)
        {
            overlay.Panel.Bind();
            overlay.Panel.Presenter.Visible = true;
        }
    }

    public void Unbind()
    {
        Refuse(!_bound, "Already unbound!");
        foreach (var overlay in _overlays.Values.ToArray())
        {
            End(overlay);
            overlay.Panel.Presenter.Visible = false;
            overlay.Panel.Unbind();
        }
        _bound = false;
    }

    public void Activate()
    {
        Refuse(_active, "Already active!");
        RefuseTransitions();
        _active = true;
        foreach (var overlay in _overlays.Values) overlay.Panel.Activate();
    }

    public void Deactivate()
    {
        Refuse(!_active, "Already inactive!");
        foreach (var overlay in _overlays.Values.ToArray())
        {
            End(overlay);
            overlay.Panel.Deactivate();
        }
        _active = false;
    }

    static CancellationTokenSource Begin(Overlay overlay, CancellationToken cancel)
    {
        var before = overlay.Transition;
        var transition = overlay.Transition = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        before?.Cancel();
        return transition;
    }

    static void End(Overlay overlay)
    {
        var transition = overlay.Transition;
        overlay.Transition = null;
        transition?.Cancel();
    }

    void RefuseTransitions() => Refuse(_overlays.Values.Any(overlay => overlay.Transition != null), "Transition in progress!");

    static void Refuse(bool wrong, string message)
    {
        if (wrong) throw new InvalidOperationException(message);
    }
}
