using System.Numerics;

namespace Thornvale.Client.Ui.Framework;

/// <summary>
/// The one tooltip on screen. It stands under the button that was tapped, and goes with that button's screen or window; a newer request waits
/// until the old one has gone.
/// </summary>
public sealed class ToolTipManager2 : Component, IModelLayer, IUpdate
{
    [SceneField] RectTransform _content = null!;
    [SceneField] PresenterMap _presenterMap = null!;
    [SceneField] int _toolTipDuration = 3000;
    Task _currentTask = Task.CompletedTask;
    CancellationTokenSource? _cancel;
    object? _currentModel;
    SceneObject? _screen;

    public PresenterMap PresenterMap => _presenterMap;

    public void Show(object? model) => Show(model, _toolTipDuration);
    public void Show(object? model, int durationInMilliseconds) => ShowAsync(model, durationInMilliseconds).Forget();
    public void Hide() => _cancel?.Cancel();
    void IUpdate.Update(float dt)
    {
        if (_screen is { Active: false }) Hide();
    }

    Task IModelLayer.Show(object model) => ShowAsync(model, _toolTipDuration);

    /// <summary>Completes when this tooltip has gone, or at once when a newer request or a hide came first.</summary>
    public Task ShowAsync(object? model, int durationInMilliseconds)
    {
        if (model == null || ReferenceEquals(model, _currentModel)) return Task.CompletedTask;
        var (before, previous) = (_cancel, _currentTask);
        var cancel = _cancel = new();
        var position = _content.ToLocal(Game.PlaceOfPressed());
        _screen = ScreenOf(Game.Pressed());
        before?.Cancel();
        return _currentTask = Run(model, durationInMilliseconds, position, previous, cancel);
    }

    /// <summary>The whole of it: a list may have new rows by the time that one of them explains something.</summary>
    static SceneObject? ScreenOf(Button? button)
    {
        SceneObject? screen = null;
        for (var o = button?.Object; o != null && o.Get<IModelLayer>() == null; o = o.Parent)
            if (o.Get<IPresenter>() != null) screen = o;
        return screen;
    }

    async Task Run(object model, int duration, Vector2 position, Task previous, CancellationTokenSource cancel)
    {
        try
        {
            // A failed tooltip has been logged where it was asked for; it must not hold up the next one.
            await Task.WhenAny(previous);
            if (cancel.IsCancellationRequested) return;
            var panel = new LayerPanel(this, _presenterMap, model);
            _currentModel = model;
            panel.Presenter.RectTransform.AnchoredPosition = position;
            await panel.Stay(duration / 1000f, cancel.Token);
            _currentModel = null;
        }
        finally
        {
            if (_cancel == cancel) _cancel = null;
            cancel.Dispose();
        }
    }
}
