namespace Thornvale.Altar.Summoning;

/// <summary>What is new in a list. Whoever leaves it has seen all of it, unless he has only opened one.</summary>
public interface IListNews
{
    bool Any { get; }
    bool Has(string id);
    void Enter();
    void Open(string id);
    void Leave();
}

/// <param name="idOf">What a piece of news is about.</param>
public sealed class ListNews<T>(InGameNotificationsService notifications, Gamestate gamestate, Func<T, string> idOf) : IListNews where T : InGameNotificationDetails
{
    bool _opened;

    public bool Any => gamestate.NotificationCollection.Has<T>();
    public bool Has(string id) => gamestate.NotificationCollection.CheckNotification<T>(news => idOf(news) == id);

    public void Enter() => _opened = false;

    public void Open(string id)
    {
        _opened = true;
        notifications.ClearNotification<T>(news => idOf(news) == id);
    }

    public void Leave()
    {
        if (!_opened) notifications.ClearNotification<T>();
    }
}
