namespace Thornvale.Client.Services.Calendars;

/// <summary>The calendars that give a prize each day.</summary>
public sealed class CalendarsService(Gamestate gamestate, ClaimCalendarPrizeMessage claimPrize)
{
    GameCalendars State => gamestate.Calendars;

    /// <summary>The calendars of a week and of a month that the player sees.</summary>
    public Calendar? Weekly => Stamp(State.Calendars.Find(calendar => calendar.IsWeekly()));
    public Calendar? Monthly => Stamp(State.Calendars.Find(calendar => !calendar.Completed && !calendar.IsWeekly()) ?? State.Calendars.LastOrDefault());

    public Calendar GetCurrentCalendar() => Stamp(State.Calendars.Find(calendar => !calendar.Completed) ?? State.Calendars.LastOrDefault()) ?? new();

    /// <summary>All of which the player takes a prize today: the weeks that run, and the month.</summary>
    public List<Calendar> GetCurrentCalendars()
    {
        var running = State.Calendars.FindAll(calendar => !calendar.Completed);
        var month = running.FindIndex(calendar => !calendar.IsWeekly());
        List<Calendar> current = month < 0 ? running : running[..(month + 1)];
        if (current.Count == 0) current = [.. State.Calendars.TakeLast(1)];
        current.ForEach(calendar => Stamp(calendar));
        return current;
    }

    public long GetGlobalResetTimestamp() => State.ResetTimestamp;
    public List<Calendar> GetActivePromoCalendars() => State.PromoCalendars;
    public bool HasActivePromoCalendar(string configId) => State.PromoCalendars.Exists(calendar => calendar.Config.Id == configId);

    /// <summary>First the player takes what waits.</summary>
    public bool ShouldBlockTabNavigation() => GetCurrentCalendars().Exists(calendar => !calendar.Claimed);

    /// <summary>A new day has begun, and the gamestate does not know it yet.</summary>
    public bool ShouldRefreshTimer(long timestamp) => GetCurrentCalendars().TrueForAll(calendar => calendar.Claimed && calendar.ResetTimestamp < timestamp);

    public bool HasPrizeToClaim() => ShouldBlockTabNavigation() || State.PromoCalendars.Exists(calendar => calendar is { Claimed: false, Completed: false });

    /// <summary>Of all calendars from which he has had today's.</summary>
    public IEnumerable<RewardItem> TomorrowsPrizes =>
        GetCurrentCalendars().Concat(State.PromoCalendars).Select(calendar => calendar.Tomorrow()?.Prize).OfType<RewardItem>();

    public Calendar? Find(string configId) => State.Calendars.Concat(State.PromoCalendars).FirstOrDefault(calendar => calendar.Config.Id == configId);

    public async Task<Result<RewardItem?>> ClaimCalendarPrize(string calendarConfigId, CancellationToken cancel = default)
    {
        var answer = await claimPrize.DecideAsync(new() { CalendarConfigId = calendarConfigId }, cancel);
        return new(answer, answer.Response.Reward);
    }

    /// <summary>All calendars go on at the same moment.</summary>
    Calendar? Stamp(Calendar? calendar)
    {
        if (calendar != null) calendar.ResetTimestamp = State.ResetTimestamp;
        return calendar;
    }
}
