using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Refresh;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Social.Events;

/// <summary>All events: those of these days, and those that go on for long.</summary>
public sealed class EventsMainPanel(Gamestate gamestate, CheckHeroesCollectionEventMessage checkHeroes, ApplicationNavigation navigation,
    ToastManager2 toasts, IServerClock clock, RefreshTimer refreshTimer, SignalBus signals, LocalizationManager texts, AnalyticsManager analytics,
    ActiveFeaturesService features, BackButtonManager back, WebContent help) : SelectableModelBase, IChanges
{
    public enum TabIds { REGULAR_EVENTS, CONTINUOUS_EVENTS }

    static readonly InGameEventTag[] _continuousEventTags = [InGameEventTag.RELIC];

    public event Action? OnChange;

    public WebContent WebContent { get; } = help.SetTargetContent(WebViewHelpContent.EVENTS);
    public TabIds RequestedTabId { get; private set; }

    /// <summary>Those of the chosen tab.</summary>
    public IReadOnlyList<EventsItemBase> Items { get; private set; } = [];

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(GamestateChanged));
        DisposeOnDeselect(refreshTimer.AddListener(new()
        {
            Name = nameof(EventsMainPanel),
            Condition = now => gamestate.EventsCollection.AllItemsEnumerable.Any(running =>
                running.Data.EndTimestamp <= now && running.State.Status != EventState.EventCurrentState.FINISHED),
        }));
        checkHeroes.SendAsync(new()).Forget();
        Refresh();
    }

    public void SetTab(TabIds tab)
    {
        RequestedTabId = tab;
        GamestateChanged();
    }

    public void TabClicked(TabIds tab)
    {
        if (tab == RequestedTabId) return;
        if (tab == TabIds.CONTINUOUS_EVENTS && WhyNone() is { } reason)
        {
            toasts.Show(new Toast { Description = reason });
            return;
        }
        back.SetActiveFeature(ApplicationFeatures.EVENTS, new EventsParameters { Tab = (int)tab }); // who returns finds it as it is
        SetTab(tab);
    }

    string? WhyNone() => !features.IsFeatureActive(Features.EVENTS_TABS) ? "window.coming_soon.label" : AllItems().Any(IsContinuous) ? null
        : "event_types.no_event_available.toast";

    public bool HasNotification(TabIds tab) => AllItems().Any(item => item.NotificationEnable && IsContinuous(item) == (tab == TabIds.CONTINUOUS_EVENTS));

    public EventsItem? FindEventsItem(string eventId) =>
        AllItems().OfType<EventsItem>().FirstOrDefault(item => item.Event.Data.EventId == eventId || item.Event.Data.Type == eventId);
    public EventsItemBase? FindItem(int id) => AllItems().FirstOrDefault(item => item.Id == id);

    public void OpenDetails(EventsItemBase item)
    {
        var isEarly = clock.CurrentServerTime < item.StartTimestamp;
        if (item is EventsItem { Event: var opened }) Report(opened, isEarly);
        if (isEarly)
        {
            toasts.Show(new Toast { Description = "events.not_started.label" });
            return;
        }
        navigation.GoToFeature(ApplicationFeatures.EVENTS, new EventsParameters { OpenMode = EventsParameters.Mode.DETAILS, EventItemId = item.Id }).Forget();
    }

    void Report(Event opened, bool isEarly)
    {
        var (data, standings, timeLeft) = (opened.Data, opened.State.CompetitionRanking, opened.Data.EndTimestamp - clock.CurrentServerTime);
        if (opened.IsTournament)
            analytics.Send(analytics.TournamentEvents.TournamentOpenEvent(
                TournamentEvents.TournamentAction.CLICK, standings.OurRank, standings.OurScore, data.EventId, timeLeft));
        var action = isEarly ? GamePreparationEvents.SimpleAction.CLICK : GamePreparationEvents.SimpleAction.VIEW;
        analytics.Send(analytics.GamePreparationEvents.EventOpen(data.EventId, action, timeLeft));
    }

    static bool IsContinuous(EventsItemBase item) => _continuousEventTags.Contains(item.GroupTag);

    void GamestateChanged()
    {
        Refresh();
        OnChange?.Invoke();
    }

    void Refresh() => Items = [.. EventOrder.Sort(AllItems().Where(item => IsContinuous(item) == (RequestedTabId == TabIds.CONTINUOUS_EVENTS)))];

    IEnumerable<EventsItemBase> AllItems() =>
    [
        .. gamestate.ActiveCrmPromotions.Where(promotion => promotion.Content is BoostContent)
            .Select(promotion => new BoostGroupItem(promotion.PromotionId, (BoostContent)promotion.Content!, texts)
            {
                NotificationEnable = IsNew(promotion.PromotionId),
            }),
        .. gamestate.EventsCollection.AllItemsEnumerable.Select(running =>
            new EventsItem(running, texts) { NotificationEnable = running.HasSomethingToClaim || IsNew(running.Id) }),
    ];

    bool IsNew(int id) => gamestate.NotificationCollection.CheckNotification<NewEventNotificationDetails>(news => news.EventId == id);
}
