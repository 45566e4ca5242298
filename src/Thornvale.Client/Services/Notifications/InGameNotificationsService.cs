using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Battles;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.Notifications;

/// <summary>
/// The one queue of what the player is to hear while he plays. Each notification goes to the handler of its type, one at a time; one that cannot be shown
/// now lets later ones pass.
/// </summary>
public sealed class InGameNotificationsService : IDisposable
{
    readonly InGameNotifications _inGameNotifications;
    readonly RemoveNotificationsMessage _removeNotificationsMessage;
    readonly ILog _log;
    readonly MultiBattleService _multiBattleService;
    readonly IOnboardingState _onboarding;
    readonly MainLoop _loop;
    readonly List<InGameNotification> _notifications = [];
    readonly List<IInGameNotificationHandler> _notificationHandlers = [];
    readonly IDisposable _gamestateChange;

    int _lastNotificationId = int.MaxValue;
    bool _isDuringNotifications;

    public InGameNotificationsService(Gamestate gamestate, RemoveNotificationsMessage removeNotificationsMessage, SignalBus signalBus,
        BackButtonManager backButtonManager, MainLoop loop, ILog log, MultiBattleService multiBattleService, IOnboardingState onboarding)
    {
        (_inGameNotifications, _removeNotificationsMessage) = (gamestate.NotificationCollection, removeNotificationsMessage);
        (_log, _multiBattleService, _onboarding, _loop) = (log, multiBattleService, onboarding, loop);
        _gamestateChange = signalBus.Subscribe<OnGamestateChangedSignal>(TriggerNotifications);
        backButtonManager.ActiveFeatureChanged += (_, _) => loop.Post(TriggerNotifications); // who is about to leave is let go first
    }

    /// <summary>Of two handlers for one type the first one gets it, and what has waited for it.</summary>
    public void RegisterHandler(IInGameNotificationHandler handler)
    {
        _notificationHandlers.Add(handler);
        ProcessGamestateNotifications();
    }

    /// <summary>Looks again whether something can be shown.</summary>
    public void TriggerNotifications()
    {
        ProcessGamestateNotifications(); // a lesson may have kept them away
        if (!_isDuringNotifications) ShowNotifications().Forget();
    }

    /// <summary>For what this client notices by itself.</summary>
    /// <param name="id">-1 lets the service choose one.</param>
    public void AddNewNotificationFromDetails(InGameNotificationDetails details, int id = -1)
    {
        var next = _lastNotificationId--;
        Add(new(id == -1 ? next : id, details, isImportant: true, fromGamestate: false));
    }

    /// <summary>Some wait that are shown over the whole screen, before the next feature.</summary>
    public bool HasFullScreenNotifications => _inGameNotifications.CheckNotification<InGameNotificationDetails>(details => details.Type.IsFullScreen());

    /// <summary>They stay until whoever shows them clears them. All new levels are one notification.</summary>
    public List<(int Id, InGameNotificationDetails Details)> GetFullScreenNotifications()
    {
        var levels = _inGameNotifications.GetNotifications<PlayerLevelUpNotificationDetails>();
        return
        [
            .. levels.Take(1).Select(first => (first.Key, (InGameNotificationDetails)LevelUps.Merge([.. levels.Values]))),
            .. All<UnlockedDragonNotificationDetails>(),
            .. All<UnlockedHeroNotificationDetails>(),
        ];

        IEnumerable<(int, InGameNotificationDetails)> All<T>() where T : InGameNotificationDetails =>
            _inGameNotifications.GetNotifications<T>().Select(entry => (entry.Key, (InGameNotificationDetails)entry.Value));
    }

    public void ClearNotification(InGameNotification notification)
    {
        _notifications.Remove(notification);
        if (_inGameNotifications.ContainsKey(notification.Id)) Remove([notification.Id]);
    }

    /// <summary>The player has seen what all notifications of a kind are about.</summary>
    public void ClearNotification<T>() where T : InGameNotificationDetails
    {
        _notifications.RemoveAll(notification => notification.Details is T);
        Remove(_inGameNotifications.GetNotificationIdsOfType<T>());
    }

    /// <summary>He has seen what is new at a place.</summary>
    public void Clear(params NotificationType[] types) => ClearNotification<InGameNotificationDetails>(news => types.Contains(news.Type));

    public void ClearNotification<T>(Predicate<T> which) where T : InGameNotificationDetails
    {
        _notifications.RemoveAll(notification => notification.FromGamestate && notification.Details is T details && which(details));
        Remove([.. _inGameNotifications.GetNotifications<T>().Where(entry => which(entry.Value)).Select(entry => entry.Key)]);
    }

    public void Dispose() => _gamestateChange.Dispose();

    /// <summary>Hides them at once; the server may take its time.</summary>
    void Remove(List<int> ids)
    {
        if (ids.Count == 0) return;
        _inGameNotifications.MarkAsToRemove(ids);
        _removeNotificationsMessage.Send(new() { Ids = ids }, _ => { });
    }

    void ProcessGamestateNotifications()
    {
        if (_multiBattleService.IsActive)
        {
            ClearNotification<UnlockedDragonNotificationDetails>(details => details.Type == NotificationType.UNLOCKED_DRAGON);
            ClearNotification<UnlockedHeroNotificationDetails>(details => details.Type == NotificationType.UNLOCKED_HERO);
        }
        _notifications.RemoveAll(notification => notification.FromGamestate && !_inGameNotifications.ContainsKey(notification.Id));
        if (_onboarding.IsActive) return;
        foreach (var handler in _notificationHandlers)
            foreach (var notification in _inGameNotifications.GetNotificationsOfTypes(handler.HandledNotificationTypes).ToArray())
                if (!_notifications.Exists(queued => queued.Id == notification.Id))
                    Add(new(notification.Id, notification.Details, notification.Details is not CrmPromotionNotificationDetails || notification.Important, true));
    }

    void Add(InGameNotification notification)
    {
        notification.Handler = FindHandler(notification);
        _notifications.Add(notification);
        Prepare(notification).Forget();
    }

    async Task Prepare(InGameNotification notification)
    {
        if (notification.Handler is { } handler) await handler.PrepareNotification(notification);
        notification.IsReadyToShow = true;
        TriggerNotifications();
    }

    IInGameNotificationHandler? FindHandler(InGameNotification notification) =>
        _notificationHandlers.Find(handler => handler.HandledNotificationTypes.Contains(notification.Details.Type));

    async Task ShowNotifications()
    {
        _isDuringNotifications = true;
        try
        {
            while (FindNext() is { Handler: { } handler } next)
            {
                next.Shown = true;
                await handler.ShowNotification(next);
                if (!handler.IsHandlerResponsibleForNotifClearing) ClearNotification(next);
                await _loop.NextFrame(); // it may have led the player to another screen
            }
        }
        catch (Exception e) { _log.Error("A notification could not be shown", e); }
        finally { _isDuringNotifications = false; }
    }

    /// <summary>From the start each time: while one was on the screen, others may have come or become ready.</summary>
    InGameNotification? FindNext() => _notifications.Find(notification =>
    {
        if (notification.Shown) return false;
        notification.Handler ??= FindHandler(notification); // it may have registered since
        return notification.CanShow();
    });
}
