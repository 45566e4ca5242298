using Newtonsoft.Json;

namespace Thornvale.Client.Services.Reminders;

/// <summary>
/// Shows notifications outside the game's window when their time has come. They wait in the running program, so none comes after its end.
/// Its timers do not follow the frames, since a minimised game has none.
/// </summary>
public sealed class SystemNotification(IDesktopNotifications desktop, TimeProvider time, Game game) : IDisposable
{
    readonly List<ITimer> _scheduled = [];
    CancellationTokenSource _shown = new();

    /// <summary>The player comes back by one.</summary>
    public event Action<SystemNotificationData>? Clicked;

    public bool AreNotificationsEnabled => desktop.Enabled;

    /// <param name="picture">The name of a sprite.</param>
    /// <param name="data">Comes back with the click.</param>
    public void SendNotification(string type, string title, string message, string picture, TimeSpan delay, Dictionary<string, object?>? data = null)
    {
        data ??= [];
        data["Type"] = type;
        var notification = new DesktopNotification(title, message, picture, time.GetLocalNow().DateTime + delay, JsonConvert.SerializeObject(data));
        var cancel = _shown.Token;
        _scheduled.Add(time.CreateTimer(_ => Show(notification, cancel), null, delay, Timeout.InfiniteTimeSpan));
    }

    /// <summary>Those that wait, and those that are still to be seen.</summary>
    public void CancelAll()
    {
        foreach (var timer in _scheduled) timer.Dispose();
        _scheduled.Clear();
        _shown.Cancel();
        _shown = new();
    }

    public void Dispose() => CancelAll();

    /// <summary>Not on the main loop, which rests while the window is minimised. Whoever clicks wants the game back.</summary>
    void Show(DesktopNotification notification, CancellationToken cancel) => Task.Run(async () =>
    {
        if (!await desktop.Show(notification, cancel)) return;
        game.Loop.Post(() => Clicked?.Invoke(SystemNotificationData.Read(notification)));
        game.ComeBack();
    }, cancel);
}
