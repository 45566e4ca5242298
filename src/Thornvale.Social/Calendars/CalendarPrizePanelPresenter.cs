namespace Thornvale.Social.Calendars;

/// <summary>Lays out the days of a calendar as it wants them, and adds rows until each day has a place.</summary>
public sealed class CalendarPrizePanelPresenter : PanelBase<CalendarPrizePanel>
{
    const string MoreDays = "one_row_six_tiny";

    [SceneField] RectTransform _rows = null!;
    [SceneField] ScrollView _scroll = null!;
    [SceneField] Attendant _owl = null!;
    [Inject] Templates _templates = null!;
    [Inject] ItemTooltipHelper _itemWindows = null!;
    [Inject] ToolTipManager2 _toolTips = null!;
    readonly List<CalendarLayoutTemplate> _shown = [];
    readonly List<DailyRewardSlotPresenter> _slots = [];

    public override void Initialize() => _owl.Room = () => _scroll.Rect.Size.Y - _rows.Size.Y;

    protected override void BindModel()
    {
        foreach (var name in Model.Layout) Add(name);
        while (_slots.Count < Model.Calendar.Config.Days.Count) Add(MoreDays);
        _scroll.NormalizedPosition = new(0, 1);
        Model.PlayClaim = PlayClaim;
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        Model.PlayClaim = null;
        _toolTips.Hide();
        foreach (var row in _shown) row.Object.Destroy();
        _shown.Clear();
        _slots.Clear();
    }

    void Add(string layout)
    {
        var rows = _templates.Get(CalendarLayoutTemplate.FileOf(layout)).Instantiate<CalendarLayoutTemplate>(_rows.Object);
        _shown.Add(rows);
        _slots.AddRange(rows.Slots);
    }

    void Refresh()
    {
        var days = Model.Calendar.Config.Days;
        foreach (var (index, slot) in _slots.Index())
        {
            slot.Object.SetActive(index < days.Count);
            if (index < days.Count) slot.Show(days[index], Model, prize => _itemWindows.OpenItemWindowAsync(prize, CreatureWindowLocation.CALENDAR));
        }
    }

    async Task PlayClaim()
    {
        var today = Model.Calendar.Config.Days.FindIndex(Model.IsToday);
        if (today >= 0) await _slots[today].Claim(Lifetime);
    }
}
