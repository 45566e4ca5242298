using Thornvale.Client.Services.Reminders;

namespace Thornvale.Client.App;

/// <param name="coming">The first one first.</param>
public sealed class FarewellPanel(IReadOnlyList<Reminder> coming)
{
    readonly TaskCompletionSource _seen = new();

    public IReadOnlyList<Reminder> Coming => coming;

    /// <summary>The player needs no more time.</summary>
    public Task Seen => _seen.Task;

    public void Close() => _seen.TrySetResult();
}
