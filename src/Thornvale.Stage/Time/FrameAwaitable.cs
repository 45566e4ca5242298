using System.Runtime.CompilerServices;

namespace Thornvale.Stage;

/// <summary>What NextFrame returns. A cancelled wait throws in the frame in which it would have continued.</summary>
public readonly struct FrameAwaitable(MainLoop loop, CancellationToken cancel) : ICriticalNotifyCompletion
{
    public FrameAwaitable GetAwaiter() => this;
    public bool IsCompleted => cancel.IsCancellationRequested;
    public void GetResult() => cancel.ThrowIfCancellationRequested();
    public void OnCompleted(Action continuation) => loop.OnNextFrame(continuation);
    public void UnsafeOnCompleted(Action continuation) => loop.OnNextFrame(continuation);
}
