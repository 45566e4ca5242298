#nullable disable
using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
namespace Thornvale.Stage;

/// <summary>
/// Frames and awaits. The thread that calls Step owns the tree; every await in it continues there.
/// Time moves only by Step, so a test runs an hour of game in no time.
/// </summary>
public sealed class MainLoop : SynchronizationContext
{
    readonly Game _game;
    readonly ConcurrentQueue<(SendOrPostCallback, object)> _posted = new();
    List<Action> _next = new(), _running = new();
    readonly PriorityQueue<(Action, CancellationTokenRegistration), (double, long)> _timers = new();
    long _sequence; int _thread;

    internal MainLoop(Game game) => _game = game;
    public double Time { get; private set; }
    public double UnscaledTime { get; private set; }
    public float TimeScale { get; set; } = 1;
    public float Delta { get; private set; }
    public long Frame { get; private set; }
    public List<Exception> Errors { get; } = new();
    public event Action<float> Tick;
    public event Action<Exception> Failed;

    public override void Post(SendOrPostCallback d, object state) => _posted.Enqueue((d, state));
    public override void Send(SendOrPostCallback d, object state)
    {
        if (Environment.CurrentManagedThreadId == _thread) { d(state); return; }
        using var done = new ManualResetEventSlim();
        Post(_ => { try { d(state); } finally { done.Set(); } }, null);
        done.Wait();
    }
    public override SynchronizationContext CreateCopy() => this;

    /// <summary>One frame: finished background work, next-frame awaits, timers, Update callbacks, tweens.</summary>
    public void Step(float dt)
    {
        var before = Current; SetSynchronizationContext(this); _thread = Environment.CurrentManagedThreadId;
        try
        {
            Frame++; UnscaledTime += dt; Delta = dt * TimeScale; Time += Delta;
            (_running, _next) = (_next, _running); // first, so that NextFrame in posted work means the next one
            RunPosted();
            for (int i = 0; i < _running.Count; i++) Guard(_running[i]);
            _running.Clear();
            while (_timers.TryPeek(out _, out var at) && at.Item1 <= Time) Guard(_timers.Dequeue().Item1);
            _game.Updates.Run(Delta, Fail);
            if (Tick != null) Guard(() => Tick(Delta));
            RunPosted();
        }
        finally { SetSynchronizationContext(before); }
    }

    void RunPosted()
    {   // Only what is there now: a continuation that posts itself again must not hang the frame.
        for (int n = _posted.Count; n > 0 && _posted.TryDequeue(out var p); n--) try { p.Item1(p.Item2); } catch (Exception e) { Fail(e); }
    }
    void Guard(Action a) { try { a(); } catch (Exception e) { Fail(e); } }
    void Fail(Exception e) { Errors.Add(e); Failed?.Invoke(e); }

    public FrameAwaitable NextFrame(CancellationToken cancel = default) => new(this, cancel);

    public Task Delay(double seconds, CancellationToken cancel = default)
    {
        if (cancel.IsCancellationRequested) return Task.FromCanceled(cancel);
        var t = new TaskCompletionSource();
        var reg = cancel.CanBeCanceled ? cancel.Register(() => t.TrySetCanceled(cancel)) : default;
        _timers.Enqueue((() => { reg.Dispose(); t.TrySetResult(); }, reg), (Time + seconds, _sequence++));
        return t.Task;
    }

    /// <summary>Test driver: starts the work on the loop and steps virtual time until it ends.</summary>
    public void Run(Func<Task> work, float dt = 1 / 60f, double limit = 60)
    {
        Task t = null; Post(_ => t = work(), null);
        double end = UnscaledTime + limit;
        do
        {
            Step(dt);
            if (UnscaledTime > end) throw new TimeoutException($"not finished after {limit} s of game time");
            if (t is { IsCompleted: false } && _next.Count == 0 && _timers.Count == 0) Thread.Sleep(1); // waits for real work (files, network)
        } while (t is not { IsCompleted: true });
        t.GetAwaiter().GetResult();
    }

    public readonly struct FrameAwaitable : ICriticalNotifyCompletion
    {
        readonly MainLoop _loop; readonly CancellationToken _cancel;
        public FrameAwaitable(MainLoop loop, CancellationToken cancel) { _loop = loop; _cancel = cancel; }
        public FrameAwaitable GetAwaiter() => this;
        public bool IsCompleted => _cancel.IsCancellationRequested;
        public void GetResult() => _cancel.ThrowIfCancellationRequested();
        public void OnCompleted(Action a) => _loop._next.Add(a);
        public void UnsafeOnCompleted(Action a) => _loop._next.Add(a);
    }
}
