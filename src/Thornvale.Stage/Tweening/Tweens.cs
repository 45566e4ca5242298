#nullable disable
namespace Thornvale.Stage;

public delegate float Ease(float t);
public static class Eases
{
    public static readonly Ease Linear = t => t, OutQuad = t => 1 - (1 - t) * (1 - t), InOutSine = t => .5f - .5f * MathF.Cos(t * MathF.PI);
}

/// <summary>A running change of a value. Await it; cancelling stops it where it is, Kill(complete: true) jumps to the end.</summary>
public sealed class Tween
{
    internal float Time, Duration; internal Ease Ease; internal Action<float> Apply; internal TaskCompletionSource Done; internal CancellationTokenRegistration Registration;
    public bool Running { get; internal set; } = true;

    public void Kill(bool complete = false) { if (Running) { if (complete) Apply(1); End(); } }
    internal void End() { Running = false; Registration.Dispose(); Done?.TrySetResult(); }

    public Task Wait(CancellationToken cancel = default)
    {
        if (!Running) return Task.CompletedTask;
        Done ??= new();
        if (cancel.CanBeCanceled) Registration = cancel.Register(() => { Running = false; Done.TrySetCanceled(cancel); });
        return Done.Task;
    }
}

public sealed class Tweens
{
    readonly List<Tween> _list = new();
    public int Count => _list.Count;

    public Tween Start(float seconds, Action<float> apply, Ease ease = null)
    {
        var t = new Tween { Duration = seconds, Apply = apply, Ease = ease ?? Eases.OutQuad };
        apply(0); _list.Add(t);
        return t;
    }

    internal void Run(float dt)
    {
        int live = 0, n = _list.Count;
        for (int i = 0; i < n; i++)
        {
            var t = _list[i];
            if (t.Running)
            {
                t.Time += dt;
                bool last = t.Time >= t.Duration;
                t.Apply(last ? 1 : t.Ease(t.Time / t.Duration));
                if (last && t.Running) t.End();
            }
            if (t.Running) _list[live++] = t;
        }
        for (int i = n; i < _list.Count; i++) _list[live++] = _list[i]; // started by a callback
        _list.RemoveRange(live, _list.Count - live);
    }
}
