namespace Thornvale.Social.Calendars;

/// <summary>More than three tabs stand in two rows.</summary>
public sealed class CalendarsPanelPresenter : PanelBase<CalendarsPanel>
{
    const int Most = 3;
    const float RowHeight = 100;

    [SceneField] ExclusivePanelManager _content = null!;
    [SceneField] RectTransform _firstRow = null!, _secondRow = null!;
    [SceneField] Template _tab = null!;
    [SceneField] SceneObject _timerObject = null!;
    [SceneField] LocalizableText _timer = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<TabBarButton> _tabs = [];

    public override void Initialize() => RegisterDataPresenter(_content);

    protected override void BindModel()
    {
        _content.InitializeWith(Model.ActiveCalendarPanel);
        DisposeOnUnbind(_clock.Subscribe(ShowTime));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        var calendars = Model.Calendars;
        while (_tabs.Count < calendars.Count) AddTab(_tabs.Count);
        var above = calendars.Count > Most ? (calendars.Count + 1) / 2 : calendars.Count;
        _secondRow.Object.SetActive(above < calendars.Count);
        _content.Rect.OffsetMax = new(0, above < calendars.Count ? -RowHeight : 0);
        foreach (var (index, tab) in _tabs.Index())
        {
            tab.Object.SetActive(index < calendars.Count);
            if (index >= calendars.Count) continue;
            tab.Object.SetParent(index < above ? _firstRow.Object : _secondRow.Object);
            var calendar = calendars[index];
            (tab.Selected, tab.Interactable) = (calendar == Model.ActiveCalendarPanel, calendar == Model.ActiveCalendarPanel || Model.TabsOpen);
            (tab.Label, tab.LabelIds) = calendar.CalendarType == CalendarType.PROMO ? (_texts.GetTextOrWords(calendar.Label), "") : ("", calendar.Label);
            tab.Notification = calendar.HasNews && tab.Interactable && calendar != Model.ActiveCalendarPanel;
        }
        _timerObject.SetActive(Model.ActiveCalendarPanel.ShowTimer);
        ShowTime(_clock.CurrentServerTime);
        if (_content.TargetPanel != Model.ActiveCalendarPanel) _content.SwitchTo(Model.ActiveCalendarPanel).Forget();
    }

    void AddTab(int index)
    {
        var tab = _tab.Instantiate<TabBarButton>(_firstRow.Object);
        tab.Subscribe(() => Model.ChangeCalendar(Model.Calendars[index]));
        _tabs.Add(tab);
    }

    void ShowTime(long now) => _timer.SetParameters([_texts.FormatAsTimer(Math.Max(0, Model.ResetTimestamp - now), 3)]);
}
