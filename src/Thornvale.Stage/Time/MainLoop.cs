using System.Collections.Concurrent;

namespace Thornvale.Stage;

/// <summary>
/// Frames and awaits. The thread that calls Step owns the tree; every await in it continues there.
/// Time moves only by Step, so a test runs an hour of game in no time.
/// </summary>
public sealed class MainLoop : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _posted = new();
    readonly TimerQueue _timers = new(), _unscaledTimers = new();
    readonly Action<Exception, object?> _report;
    List<Action> _next = new(), _running = new();
    int _background;
    int _thread = Environment.CurrentManagedThreadId;

    internal MainLoop(Action<Exception, object?> report) => _report = report;

    /// <summary>Seconds of game time, which the time scale stretches.</summary>
    public double Time { get; private set; }
    public double UnscaledTime { get; private set; }
    /// <summary>1 is normal speed, 0 stops everything that follows game time.</summary>
    public float TimeScale { get; set; } = 1;
    public float Delta { get; private set; }
    public float UnscaledDelta { get; private set; }
    public long Frame { get; private set; }
    /// <summary>Frames a second that the window aims for.</summary>
    public int FrameRate { get; set; } = 60;
    /// <summary>Each frame after all Update calls, with the scaled and the unscaled step.</summary>
    internal event Action<float, float>? Tick;
    internal Tweens? Tweens { get; set; }
    internal UpdateList Updates { get; } = new();

    public bool OnLoop => Environment.CurrentManagedThreadId == _thread;

    /// <summary>Runs the callback on the loop, from any thread, in the next frame at the latest.</summary>
    public void Post(Action callback) => Post(static a => ((Action)a!)(), callback);
    public override void Post(SendOrPostCallback d, object? state) => _posted.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (OnLoop) { d(state); return; }
        using var done = new ManualResetEventSlim();
        Post(_ => { try { d(state); } finally { done.Set(); } }, null);
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>One frame: next-frame awaits, finished background work, timers, Update callbacks, tweens.</summary>
    public void Step(float dt)
    {
        _thread = Environment.CurrentManagedThreadId;
        using (Enter())
        {
            Frame++;
            UnscaledDelta = dt;
            UnscaledTime += dt;
            Delta = dt * TimeScale;
            Time += Delta;
            (_running, _next) = (_next, _running); // first, so that NextFrame in posted work means the next one
            RunPosted();
            for (int i = 0; i < _running.Count; i++) Guard(_running[i]);
            _running.Clear();
            while (_timers.Due(Time) is { } timer) Guard(timer);
            while (_unscaledTimers.Due(UnscaledTime) is { } timer) Guard(timer);
            Updates.Run(Delta, _report);
            try { Tick?.Invoke(Delta, UnscaledDelta); } catch (Exception e) { _report(e, null); }
            RunPosted();
        }
    }

    /// <summary>Until it is disposed, what this thread awaits continues on the loop: for callbacks that come between two steps.</summary>
    internal Entry Enter() => new(this);

    internal readonly ref struct Entry
    {
        readonly SynchronizationContext? _before = Current;
        readonly bool _entered;
        public Entry(MainLoop loop) { if (_entered = _before != loop) SetSynchronizationContext(loop); }
        public void Dispose() { if (_entered) SetSynchronizationContext(_before); }
    }

    void RunPosted()
    {
        // Only what is there now: a continuation that posts itself again must not hang the frame.
        for (int n = _posted.Count; n > 0 && _posted.TryDequeue(out var p); n--)
            try { p.Callback(p.State); } catch (Exception e) { _report(e, null); }
    }

    void Guard(Action a) { try { a(); } catch (Exception e) { _report(e, null); } }

    /// <summary>Await it to continue in the next frame.</summary>
    public FrameAwaitable NextFrame(CancellationToken cancel = default) => new(this, cancel);

    internal void OnNextFrame(Action continuation)
    {
        if (OnLoop) _next.Add(continuation); else Post(continuation);
    }

    /// <summary>Ends after so many seconds of game time, or of real time when unscaled.</summary>
    public Task Delay(double seconds, CancellationToken cancel = default, bool unscaled = false) =>
        unscaled ? _unscaledTimers.Add(UnscaledTime + seconds, cancel) : _timers.Add(Time + seconds, cancel);

    /// <summary>Ends in the first frame in which the condition holds.</summary>
    public async Task Until(Func<bool> condition, CancellationToken cancel = default)
    {
        while (!condition()) await NextFrame(cancel);
    }

    /// <summary>Says that something real is awaited, such as a server's answer: Run then lets no time pass.</summary>
    public Func<bool>? WaitsOutside { get; set; }

    /// <summary>Does something slow on another thread. It counts as awaited outside.</summary>
    public async Task Background(Action work)
    {
        _background++;
        try { await Task.Run(work); }
        finally { _background--; }
    }

    /// <summary>Whether something is awaited that takes real time.</summary>
    public bool Waits => _background > 0 || WaitsOutside?.Invoke() == true;

    /// <summary>Real seconds for what is still awaited when the game time of a test is over.</summary>
    const double Patience = 10;

    /// <summary>For tests: starts the work on the loop and steps virtual time until it ends.</summary>
    /// <param name="limit">Seconds of game time, and of real time without any; a TimeoutException follows.</param>
    public void Run(Func<Task> work, float dt = 1 / 60f, double limit = 60)
    {
        Task? task = null;
        Post(_ =>
        {
            try { task = work(); }
            catch (Exception e) { task = Task.FromException(e); } // work that fails at once has ended, too
        }, null);
        double end = UnscaledTime + limit;
        long still = Environment.TickCount64;
        while (true)
        {
            bool idle = task != null && _next.Count == 0 && _posted.IsEmpty && _timers.Count == 0 && _unscaledTimers.Count == 0 && Tweens is not { Busy: true };
            bool late = UnscaledTime > end; // perhaps only the computer is busy: the rest gets some real time
            bool outside = idle || Waits;
            if (outside || late) Thread.Sleep(1); else still = Environment.TickCount64;
            Step(outside ? 0 : dt);
            if (task is { IsCompleted: true }) break;
            if (Environment.TickCount64 - still > (late ? Math.Min(limit, Patience) : limit) * 1000) throw new TimeoutException($"not finished after {limit} s");
        }
        task.GetAwaiter().GetResult();
    }
}
