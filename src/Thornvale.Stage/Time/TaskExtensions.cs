namespace Thornvale.Stage;

public static class TaskExtensions
{
    /// <summary>
    /// For a task that nobody awaits: its error reaches the log of the loop that called, and being cancelled is no error.
    /// </summary>
    public static async void Forget(this Task task)
    {
        // An exception in an async void method goes to the context it was called on, which is the main loop.
        try { await task; } catch (OperationCanceledException) { }
    }

    /// <inheritdoc cref="Forget(Task)"/>
    public static async void Forget(this ValueTask task)
    {
        try { await task; } catch (OperationCanceledException) { }
    }
}
