namespace Thornvale.Stage;

/// <summary>
/// What the player has started with a control and what takes a while. Until it ends, in whatever way, the control takes no further
/// click, so that nothing is done or paid twice.
/// </summary>
public sealed class PlayerActions
{
    readonly Game _game;
    readonly List<Component> _busy = [];

    internal PlayerActions(Game game) => _game = game;

    /// <summary>An action has ended: with what its task returned, or with the exception that broke it. Whoever shows errors listens.</summary>
    public event Action<object>? Ended;

    public bool Runs(Component control) => _busy.Contains(control);

    public void Run(Component control, Func<Task> action)
    {
        using var entry = _game.Loop.Enter();
        Watch(control, action).Forget();
    }

    async Task Watch(Component control, Func<Task> action)
    {
        object? outcome;
        _busy.Add(control);
        try
        {
            var task = action();
            await task;
            // Also for a task that is only known as such: a failure must not get lost on the way through somebody's delegate.
            outcome = task.GetType().GetProperty("Result")?.GetValue(task);
        }
        catch (OperationCanceledException) { return; }
        catch (Exception e)
        {
            _game.Report(e, control);
            outcome = e;
        }
        finally { _busy.Remove(control); }
        if (outcome != null) Ended?.Invoke(outcome);
    }
}
