namespace Thornvale.Core.Model.State;

/// <summary>What the server has to tell. What the client has dealt with stays hidden until the server drops it.</summary>
public class InGameNotifications : Collection<int, Notification>
{
    readonly HashSet<int> _removed = [];

    public void MarkAsToRemove(IEnumerable<int> ids) => _removed.UnionWith(ids);

    /// <summary>Another account's ids mean other notifications.</summary>
    public void ForgetRemoved() => _removed.Clear();

    public Dictionary<int, T> GetNotifications<T>() where T : InGameNotificationDetails =>
        new(InOrder(Kept.Where(n => n.Details is T)).Select(n => KeyValuePair.Create(n.Id, (T)n.Details)));

    /// <summary>Only the class itself, none derived from it.</summary>
    public List<int> GetNotificationIdsOfType<T>() where T : InGameNotificationDetails => GetNotificationIdsOfType(typeof(T), () => true);
    public List<int> GetNotificationIdsOfType(Type detailsClass, Func<bool> condition) =>
        [.. InOrder(Kept.Where(n => n.Details.GetType() == detailsClass && condition())).Select(n => n.Id)];

    public bool CheckNotification<T>(Predicate<T> predicate) where T : InGameNotificationDetails => Kept.Any(n => n.Details is T details && predicate(details));

    public bool Has<T>() where T : InGameNotificationDetails => CheckNotification<T>(_ => true);

    /// <summary>Whether news of any of these types wait.</summary>
    public bool Has(params NotificationType[] types) => Kept.Any(n => types.Contains(n.Details.Type));

    /// <summary>Evaluated when it is walked.</summary>
    public IEnumerable<Notification> GetNotificationsOfTypes(IEnumerable<NotificationType> types) => Kept.Where(n => types.Contains(n.Details.Type));

    IEnumerable<Notification> Kept => AllItemsEnumerable.Where(n => !_removed.Contains(n.Id));
    static IEnumerable<Notification> InOrder(IEnumerable<Notification> notifications) =>
        notifications.OrderByDescending(n => n.Important).ThenByDescending(n => n.Priority);
}
