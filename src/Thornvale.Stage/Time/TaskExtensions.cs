namespace Thornvale.Stage;

public static class TaskExtensions
{
    /// <summary>For a task that nobody awaits: its error reaches the log, and being cancelled is no error.</summary>
    public static void Forget(this Task task)
    {
        // On a worker thread there is no context to take the error, and it would end the program. Unobserved it reaches the log too.
        if (SynchronizationContext.Current != null) Observe(task);
    }

    /// <summary>An exception in an async void method goes to the context it was called on, which is the main loop.</summary>
    static async void Observe(Task task)
    {
        try { await task; } catch (OperationCanceledException) { }
    }
}
