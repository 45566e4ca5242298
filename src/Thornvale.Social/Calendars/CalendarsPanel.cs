using Thornvale.Client.Services.Calendars;
using Thornvale.Client.Services.Refresh;

namespace Thornvale.Social.Calendars;

/// <summary>
/// A tab for each calendar and for the prizes for playing. While today's prize waits, the player can only take it; a refusal sets him free again.
/// </summary>
public sealed class CalendarsPanel : SelectableModelBase, IChanges
{
    /// <summary>Seconds for a look at tomorrow's prize, before the screen goes on.</summary>
    const float LookAhead = 1.5f;

    readonly CalendarsService _service;
    readonly CalendarOffers _offers;
    readonly PlaytimeRewardsPanel _playtime;
    readonly ApplicationNavigation _navigation;
    readonly NavigationManager _navigationManager;
    readonly BackButtonManager _backButton;
    readonly WindowStack _windowStack;
    readonly AnalyticsManager _analytics;
    readonly SignalBus _signals;
    readonly RefreshTimer _refreshTimer;
    readonly LocalizationManager _texts;
    readonly MainLoop _loop;
    readonly CalendarPrizePanel _weekly = new(CalendarType.WEEKLY), _monthly = new(CalendarType.MONTHLY);
    readonly List<CalendarPrizePanel> _promotions = [];
    readonly CustomButton _claimButton;
    bool _isRefused;
    long _shownDay;

    public CalendarsPanel(CalendarsService service, CalendarOffers offers, PlaytimeRewardsPanel playtime, ApplicationNavigation navigation,
        NavigationManager navigationManager, BackButtonManager backButton, WindowStack windowStack, AnalyticsManager analytics, SignalBus signals,
        RefreshTimer refreshTimer, LocalizationManager texts, MainLoop loop)
    {
        (_service, _offers, _playtime, _navigation, _navigationManager, _backButton) = (service, offers, playtime, navigation, navigationManager, backButton);
        (_windowStack, _analytics, _signals, _refreshTimer, _texts, _loop) = (windowStack, analytics, signals, refreshTimer, texts, loop);
        ActiveCalendarPanel = playtime;
        _claimButton = new(ClaimOrBuy, new());
        BottomBar = new(ApplicationFeatures.CALENDARS, navigation, analytics, _claimButton);
    }

    public event Action? OnChange;

    public CustomActionBottomBar BottomBar { get; }
    public ICalendarPanel ActiveCalendarPanel { get; private set; }
    public long ResetTimestamp => _service.GetGlobalResetTimestamp();

    /// <summary>In the order of their tabs. The first week's is gone when it is over.</summary>
    public IReadOnlyList<ICalendarPanel> Calendars { get; private set; } = [];

    /// <summary>The player is taking or buying something.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>First of all he takes what is his.</summary>
    public bool GiftWaits => ActiveCalendarPanel.CanClaim && !_isRefused;

    bool IsLocked => IsBusy || GiftWaits;

    /// <summary>Other tabs can be chosen.</summary>
    public bool TabsOpen => !IsBusy && (_isRefused || !_service.ShouldBlockTabNavigation());

    public override void Selected()
    {
        DisposeOnDeselect(_backButton.RegisterHandler(() => IsLocked, BackButtonPriority.FULLSCREEN_PANEL)); // windows still close
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        DisposeOnDeselect(_refreshTimer.AddListener(new() { Name = "Calendar Model", Condition = _service.ShouldRefreshTimer }));
    }

    /// <summary>Opens a calendar, or else the first one with a prize.</summary>
    public void Setup(string? calendarId)
    {
        if (IsBusy) return;
        (_isRefused, _shownDay) = (false, ResetTimestamp);
        Update();
        ActiveCalendarPanel = Calendars.FirstOrDefault(calendar => calendar.CalendarId == calendarId && calendar != _playtime) ?? FindFirstToClaim() ?? _playtime;
        Announce();
    }

    /// <summary>What waits on another promotion's page is taken on the way.</summary>
    public async Task<Result> ChangeCalendar(ICalendarPanel calendar)
    {
        if (calendar == ActiveCalendarPanel || !TabsOpen) return Result.Ok;
        var claimed = GiftWaits ? await Claim(goOn: false) : Result.Ok;
        ActiveCalendarPanel = calendar;
        Announce();
        return claimed;
    }

    ICalendarPanel? FindFirstToClaim() => Calendars.FirstOrDefault(calendar => calendar.CanClaim);

    void Refresh()
    {
        if (IsBusy) return; // the eye is still on what was taken
        if (_shownDay != ResetTimestamp) // whatever brought the news
        {
            Setup(null);
            return;
        }
        Update();
        if (!Calendars.Contains(ActiveCalendarPanel)) ActiveCalendarPanel = _playtime;
        Announce();
    }

    void Update()
    {
        _weekly.Update(_service.Weekly ?? new());
        _monthly.Update(_service.Monthly ?? new());
        var offers = _offers.GetAvailablePromoCalendars().Where(offer => !_service.HasActivePromoCalendar(offer.Calendar.Config.Id));
        (Calendar Calendar, CalendarOffer? Offer)[] promotions = [.. _service.GetActivePromoCalendars().Select(own => (own, (CalendarOffer?)null)),
            .. offers.Select(offer => (offer.Calendar, offer))];
        _promotions.RemoveAll(panel => !promotions.Any(promotion => promotion.Calendar.Config.Id == panel.CalendarId));
        foreach (var (calendar, offer) in promotions)
        {
            var panel = _promotions.Find(panel => panel.CalendarId == calendar.Config.Id);
            if (panel == null) _promotions.Add(panel = new(CalendarType.PROMO));
            panel.Update(calendar, offer);
        }
        Calendars = [_playtime, .. ((CalendarPrizePanel[])[_weekly, _monthly])
            .Where(calendar => calendar is { CalendarId.Length: > 0 } and not { CalendarType: CalendarType.WEEKLY, Calendar.Completed: true }), .. _promotions];
    }

    void Announce()
    {
        var active = ActiveCalendarPanel;
        var button = _claimButton.Config;
        (button.Visible, button.Enabled) = (active != _playtime, (active.CanClaim || active.CanBuy) && !IsBusy);
        button.Appearance = ButtonConfig.AppearanceType.PURCHASE;
        (button.Label, button.Words) = active is CalendarPrizePanel { CalendarOffer: { } offer }
            ? ("", $"{_texts.GetText("market.item.buy")}\n{offer.PriceFormatted}") : ("weekly.button.claim", "");
        BottomBar.BackButtonVisible = !IsLocked;
        OnChange?.Invoke();
    }

    Task<Result> ClaimOrBuy() => ActiveCalendarPanel is CalendarPrizePanel { CalendarOffer: { } offer } ? Buy(offer) : Claim(goOn: true);

    Task<Result> Buy(CalendarOffer offer) => During(() => _offers.Buy(offer));

    /// <param name="goOn">To the next prize, or home when there is none.</param>
    async Task<Result> Claim(bool goOn)
    {
        if (ActiveCalendarPanel is not CalendarPrizePanel { CanClaim: true } calendar) return Result.Ok;
        var claimed = await During(() => Take(calendar));
        _isRefused = !claimed.Success;
        if (_isRefused)
        {
            Announce();
            return claimed;
        }
        await _loop.Until(() => _windowStack.TopModel == null); // he may look closer at another day's prize
        var isHere = _navigationManager is { CurrentElementName: ApplicationFeatures.CALENDARS, InTransition: false };
        if (!isHere || await _navigation.ForceCheckFullscreenNotifications() || !goOn) return claimed;
        if (FindFirstToClaim() != null) Setup(null);
        else _navigation.GoBack();
        return claimed;
    }

    async Task<Result> Take(CalendarPrizePanel calendar)
    {
        var (id, day) = (calendar.CalendarId, calendar.Calendar.Day);
        var claimed = await _service.ClaimCalendarPrize(id);
        if (!claimed.Success) return claimed;
        _analytics.Send(_analytics.GamePreparationEvents.ClaimDailyReward(day, id));
        if (claimed.Data is GearRewardItem or ChestReward)
        {
            await _windowStack.Push(new ClaimChestRewardWindow(_windowStack)
            {
                Title = "calendars.chest_opening.title", GetPrizes = ClaimChestRewardWindow.Given(ClaimRewardHelper.GetActualRewards([claimed.Data])),
                Source = EquipmentObtainAnalyticHelper.From.CALENDAR, Location = CreatureWindowLocation.CALENDAR,
            });
        }
        else await (calendar.PlayClaim?.Invoke() ?? Task.CompletedTask);
        if (_service.Find(id) is { } now) calendar.Update(now);
        Announce();
        await _loop.Delay(LookAhead);
        return claimed;
    }

    async Task<Result> During(Func<Task<Result>> action)
    {
        IsBusy = true;
        Announce();
        try { return await action(); }
        finally
        {
            IsBusy = false;
            Refresh();
        }
    }
}
