using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Refresh;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Social.Events;

/// <summary>All events: those of these days, and those that go on for long.</summary>
public sealed class EventsMainPanel : SelectableModelBase, IChanges
{
    public enum TabIds { REGULAR_EVENTS, CONTINUOUS_EVENTS }

    static readonly InGameEventTag[] _continuousEventTags = [InGameEventTag.RELIC];

    readonly Gamestate _gamestate;
    readonly CheckHeroesCollectionEventMessage _checkHeroes;
    readonly ApplicationNavigation _navigation;
    readonly BackButtonManager _back;
    readonly ToastManager2 _toasts;
    readonly IServerClock _clock;
    readonly RefreshTimer _refreshTimer;
    readonly SignalBus _signals;
    readonly LocalizationManager _texts;
    readonly AnalyticsManager _analytics;
    readonly ActiveFeaturesService _features;

    public EventsMainPanel(Gamestate gamestate, CheckHeroesCollectionEventMessage checkHeroes, ApplicationNavigation navigation, BackButtonManager back, ToastManager2 toasts,
        IServerClock clock, RefreshTimer refreshTimer, SignalBus signals, LocalizationManager texts, AnalyticsManager analytics, ActiveFeaturesService features, WebContent help)
    {
        (_gamestate, _checkHeroes, _navigation, _back, _toasts) = (gamestate, checkHeroes, navigation, back, toasts);
        (_clock, _refreshTimer, _signals, _texts, _analytics, _features, WebContent) = (clock, refreshTimer, signals, texts, analytics, features, help);
        help.SetTargetContent(WebViewHelpContent.EVENTS);
    }

    public event Action? OnChange;

    public WebContent WebContent { get; }
    public TabIds RequestedTabId { get; private set; }

    /// <summary>Those of the chosen tab.</summary>
    public IReadOnlyList<EventsItemBase> Items { get; private set; } = [];

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(GamestateChanged));
        DisposeOnDeselect(_refreshTimer.AddListener(new() { Name = nameof(EventsMainPanel), Condition = now =>
            _gamestate.EventsCollection.AllItemsEnumerable.Any(running => running.Data.EndTimestamp <= now && running.State.Status != EventState.EventCurrentState.FINISHED) }));
        _checkHeroes.SendAsync(new()).Forget();
        Refresh();
    }

    /// <summary>The next visit begins with the events of these days.</summary>
    public void ResetTab() => RequestedTabId = TabIds.REGULAR_EVENTS;

    public void TabClicked(TabIds tab)
    {
        if (tab == RequestedTabId) return;
        if (tab == TabIds.CONTINUOUS_EVENTS && WhyNone() is { } reason)
        {
            _toasts.Show(new Toast { Description = reason });
            return;
        }
        RequestedTabId = tab;
        GamestateChanged();
    }

    string? WhyNone() => !_features.IsFeatureActive(Features.EVENTS_TABS) ? "window.coming_soon.label" : AllItems().Any(IsContinuous) ? null
        : "event_types.no_event_available.toast";

    public bool HasNotification(TabIds tab) => AllItems().Any(item => item.NotificationEnable && IsContinuous(item) == (tab == TabIds.CONTINUOUS_EVENTS));

    public EventsItem? FindEventsItem(string eventId) =>
        AllItems().OfType<EventsItem>().FirstOrDefault(item => item.Event.Data.EventId == eventId || item.Event.Data.Type == eventId);
    public EventsItemBase? FindItem(int id) => AllItems().FirstOrDefault(item => item.Id == id);

    public void OpenDetails(EventsItemBase item)
    {
        var isEarly = _clock.CurrentServerTime < item.StartTimestamp;
        if (item is EventsItem { Event: var opened }) Report(opened, isEarly);
        if (isEarly)
        {
            _toasts.Show(new Toast { Description = "events.not_started.label" });
            return;
        }
        _back.PushActiveFeature();
        _navigation.GoToFeature(ApplicationFeatures.EVENTS, new EventsParameters { OpenMode = EventsParameters.Mode.DETAILS, EventItemId = item.Id }).Forget();
    }

    void Report(Event opened, bool isEarly)
    {
        var (data, standings, timeLeft) = (opened.Data, opened.State.CompetitionRanking, opened.Data.EndTimestamp - _clock.CurrentServerTime);
        if (opened.IsTournament) _analytics.Send(_analytics.TournamentEvents.TournamentOpenEvent(TournamentEvents.TournamentAction.CLICK, standings.OurRank, standings.OurScore,
            data.EventId, timeLeft));
        _analytics.Send(_analytics.GamePreparationEvents.EventOpen(data.EventId, isEarly ? GamePreparationEvents.SimpleAction.CLICK : GamePreparationEvents.SimpleAction.VIEW,
            timeLeft));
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
        .. _gamestate.ActiveCrmPromotions.Where(promotion => promotion.Content is BoostContent)
            .Select(promotion => new BoostGroupItem(promotion.PromotionId, (BoostContent)promotion.Content!, _texts) { NotificationEnable = IsNew(promotion.PromotionId) }),
        .. _gamestate.EventsCollection.AllItemsEnumerable.Select(running =>
            new EventsItem(running, _texts) { NotificationEnable = running.HasSomethingToClaim || IsNew(running.Id) }),
    ];

    bool IsNew(int id) => _gamestate.NotificationCollection.CheckNotification<NewEventNotificationDetails>(news => news.EventId == id);
}
