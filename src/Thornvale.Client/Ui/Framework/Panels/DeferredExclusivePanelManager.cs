namespace Thornvale.Client.Ui.Framework;

/// <summary>Takes requests at any time and performs them one at a time, always heading for the newest.</summary>
public sealed class DeferredExclusivePanelManager : ExclusivePanelManager, IUpdate
{
    object? _scheduledModel;
    TaskCompletionSource? _switchPromise;

    public override Task SwitchTo(object? model, CancellationToken cancel = default)
    {
        if (ReferenceEquals(model, _scheduledModel)) return Task.CompletedTask;
        _scheduledModel = model;
        _switchPromise?.TrySetResult();
        _switchPromise = null;
        if (!TransitionInProgress && ReferenceEquals(model, ActivePanel)) return Task.CompletedTask;
        _switchPromise = new();
        return _switchPromise.Task;
    }

    public void Update(float dt)
    {
        if (TransitionInProgress) return;
        if (!ReferenceEquals(_scheduledModel, ActivePanel)) SwitchToScheduled().Forget();
        else TakePromise()?.TrySetResult();
    }

    async Task SwitchToScheduled()
    {
        var promise = TakePromise();
        try { await base.SwitchTo(_scheduledModel); }
        catch
        {
            _scheduledModel = ActivePanel; // what nobody can draw is not tried again
            throw;
        }
        finally { promise?.TrySetResult(); }
    }

    TaskCompletionSource? TakePromise()
    {
        var promise = _switchPromise;
        _switchPromise = null;
        return promise;
    }
}
