using Thornvale.Stage;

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
            var model = _queue[0];
            try { await Show(model, _cancel = new()); }
            catch (Exception e) { Game.Report(e, this); }
            finally
            {
                _cancel?.Dispose();
                _cancel = null;
                _queue.RemoveAt(0);
            }
        }
    }

    async Task Show(object model, CancellationTokenSource cancel)
    {
        var presenter = _presenterMap.CreatePresenter(model);
        try
        {
            presenter.Bind(model);
            await presenter.Show(null, CancellationToken.None);
            presenter.Activate();
            try { await Game.Loop.Delay(Seconds, cancel.Token); }
            catch (OperationCanceledException) { }
            presenter.Deactivate();
            await presenter.Hide(null, CancellationToken.None);
        }
        finally
        {
            presenter.Unbind();
            _presenterMap.DestroyPresenter(model, presenter);
        }
    }
}
