namespace Thornvale.Client.Ui.Framework;

/// <summary>A pending answer that can be given up.</summary>
public interface ICloseable
{
    void Close();
}

public interface ICloseable<T> : ICloseable
{
    void Close(T result);
    Task<T?> GetResult();
}

/// <summary>The first answer wins; closing without one answers with the default of the type.</summary>
public sealed class TCloseable<T> : ICloseable<T>
{
    readonly TaskCompletionSource<T?> _promise = new();

    public void Close(T result) => _promise.TrySetResult(result);
    public void Close() => _promise.TrySetResult(default);
    public Task<T?> GetResult() => _promise.Task;
}
