using Thornvale.Client.Contracts.Events;

namespace Thornvale.Social.Events;

/// <summary>The way to the events: to the list of them, or to one.</summary>
public sealed class EventsFeature(EventsMainPanel mainPanel, Func<EventsDetailsPanel> createPage, RootSceneHelper rootSceneHelper,
    InGameNotificationsService notifications, BackButtonManager back, SoundsManager sounds) : NavigationElementBase
{
    public override Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        // from a page one comes to the list
        if (Find(parameters) != null && back.Peek().Feature != ApplicationFeatures.EVENTS) back.PushRestorePoint(new(ApplicationFeatures.EVENTS));
        return Restart(parameters);
    }

    public override Task Restart(object? parameters)
    {
        if (Find(parameters) is not { } item)
        {
            mainPanel.SetTab((EventsMainPanel.TabIds)((parameters as EventsParameters)?.Tab ?? 0));
            return rootSceneHelper.SetupDefault(mainPanel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: true);
        }
        notifications.ClearNotification<NewEventNotificationDetails>(news => news.EventId == item.Id);
        var page = createPage();
        page.Setup(item, (parameters as EventsParameters)?.BackAnchor);
        return rootSceneHelper.SetupFullScreen(page, isPlusVisible: true);
    }

    EventsItemBase? Find(object? parameters) => parameters is not EventsParameters { OpenMode: EventsParameters.Mode.DETAILS } details ? null
        : string.IsNullOrEmpty(details.EventId) ? mainPanel.FindItem(details.EventItemId) : mainPanel.FindEventsItem(details.EventId);
}
