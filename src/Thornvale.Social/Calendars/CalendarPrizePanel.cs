namespace Thornvale.Social.Calendars;

/// <summary>One calendar with its days: that of the first week, of the month, or of a promotion.</summary>
public sealed class CalendarPrizePanel(CalendarType type) : ICalendarPanel, IChanges
{
    /// <summary>What the days look like, by the names of their layouts.</summary>
    static readonly Dictionary<CalendarType, string[]> DefaultLayouts = new()
    {
        [CalendarType.WEEKLY] = ["doll_house"],
        [CalendarType.MONTHLY] = ["street"],
        [CalendarType.PROMO] = ["one_row_one_big", "one_row_six_tiny"],
    };

    public event Action? OnChange;

    public Calendar Calendar { get; private set; } = new();
    public CalendarOffer? CalendarOffer { get; private set; }
    public CalendarType CalendarType => type;
    public string CalendarId => Calendar.Config.Id;
    public string Label => type == CalendarType.PROMO ? Calendar.NiceName.Length > 0 ? Calendar.NiceName : "CRM" : $"calendars.{type.ToString().ToLowerInvariant()}";
    public bool CanClaim => !CanBuy && Calendar is { Claimed: false, Completed: false };
    public bool CanBuy => CalendarOffer != null;
    public bool HasNews => CanClaim;
    public bool ShowTimer => !CanBuy && Calendar is { Claimed: true, Completed: false };
    public IReadOnlyList<string> Layout => Calendar.Layout.Count > 0 ? Calendar.Layout : DefaultLayouts[type];

    /// <summary>Shows how today's prize is taken; there while somebody looks.</summary>
    public Func<Task>? PlayClaim { get; set; }

    public bool IsToday(SingleDayData day) => !CanBuy && !Calendar.Completed && day.Id == Calendar.Day;
    public bool IsTaken(SingleDayData day) => !CanBuy && (Calendar.Completed || day.Id < Calendar.Day || day.Id == Calendar.Day && Calendar.Claimed);

    public bool IsTomorrow(SingleDayData day) => !CanBuy && day == Calendar.Tomorrow();

    public void Update(Calendar calendar, CalendarOffer? offer = null)
    {
        (Calendar, CalendarOffer) = (calendar, offer);
        OnChange?.Invoke();
    }
}
