namespace Thornvale.Client.Ui.Framework;

/// <summary>Shows short-lived bars one after another, five seconds each.</summary>
public sealed class NotificationBarManager : Component
{
    const float Seconds = 5;
    [SceneField] PresenterMap _presenterMap = null!;
    readonly List<object> _queue = [];
    CancellationTokenSource? _cancel;

    public PresenterMap PresenterMap => _presenterMap;

    public void Show(object? model)
    {
        if (model == null || _queue.Exists(queued => ReferenceEquals(queued, model))) return;
        _queue.Add(model);
        if (_queue.Count == 1) ShowAll().Forget();
    }

    /// <summary>Drops a waiting bar; the one on screen leaves now.</summary>
    public void Hide(object model)
    {
        if (_queue.Count > 0 && ReferenceEquals(_queue[0], model)) _cancel?.Cancel();
        else _queue.RemoveAll(queued => ReferenceEquals(queued, model));
    }

    async Task ShowAll()
    {
        while (_queue.Count > 0)
        {
            using var cancel = _cancel = new();
            try { await new LayerPanel(this, _presenterMap, _queue[0]).Stay(Seconds, cancel.Token); }
            catch (Exception e) { Game.Report(e, this); } // nobody draws it: the next one may do better
            _cancel = null;
            _queue.RemoveAt(0);
        }
    }
}
