namespace Thornvale.Stage;

/// <summary>Tasks that end at a time, the earliest first; equal times keep their order.</summary>
sealed class TimerQueue
{
    readonly PriorityQueue<Action, (double, long)> _queue = new();
    long _sequence;

    public int Count => _queue.Count;

    public Task Add(double time, CancellationToken cancel)
    {
        if (cancel.IsCancellationRequested) return Task.FromCanceled(cancel);
        var done = new TaskCompletionSource();
        var registration = cancel.CanBeCanceled ? cancel.Register(() => done.TrySetCanceled(cancel)) : default;
        _queue.Enqueue(() => { registration.Dispose(); done.TrySetResult(); }, (time, _sequence++));
        return done.Task;
    }

    public Action? Due(double now) => _queue.TryPeek(out var timer, out var at) && at.Item1 <= now ? _queue.Dequeue() : timer = null;
}
