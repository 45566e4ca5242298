using Thornvale.Core.Model.Json;

namespace Thornvale.Server.Days;

/// <summary>Calendars with a prize for each day. They wait for the player: nobody loses a prize by staying away.</summary>
public sealed class Calendars(GameWorld world, GameClock clock, Prizes prizes)
{
    /// <summary>
    /// In the morning whatever was claimed goes on to its next day. Newcomers find their first gifts when the lessons are over, and they may go
    /// there or not.
    /// </summary>
    public void Renew(PlayerRequest player)
    {
        if (player.State.ScheduledOnboarding.Length > 0) return;
        var state = player.State.Calendars;
        bool IsToday(long end) => GameClock.IsAhead(end, player.Now, clock.Day);
        if (IsToday(state.ResetTimestamp) || world.Calendars.Months.Count == 0) return;
        player.Change(s => s.Calendars).ResetTimestamp = clock.Day(player.Now).End;
        if (state.Calendars.Count == 0) state.Calendars = [Begin(world.Calendars.FirstWeek), Begin(world.Calendars.Months[0])];
        foreach (var calendar in state.Calendars.Concat(state.PromoCalendars).Where(calendar => !calendar.Completed))
        {
            var hasHadToday = player.Memory<ClaimedDays>().Ends.GetValueOrDefault(calendar.Config.Id)?.Any(IsToday) == true;
            if (hasHadToday && !calendar.Claimed) (calendar.Day, calendar.Claimed) = (calendar.Day - 1, true); // a clock ahead had brought its next day
            else if (!hasHadToday && calendar.Claimed) GoOn(calendar);
        }
        for (int i = 0; i < state.Calendars.Count; i++)
            if (state.Calendars[i] is { Completed: true } month && !month.IsWeekly()) state.Calendars[i] = Begin(After(month.Config.Id));
        state.PromoCalendars.RemoveAll(calendar => calendar.Completed);
    }

    public RewardItem Claim(PlayerRequest player, string calendarId)
    {
        var state = player.State.Calendars;
        var calendar = state.Calendars.Concat(state.PromoCalendars).FirstOrDefault(calendar => calendar.Config.Id == calendarId)
            ?? throw new RequestRefused(ServerError.NOT_FOUND, "This calendar is over.");
        if (calendar.Claimed || calendar.Completed) throw new RequestRefused(ServerError.NOT_ALLOWED, "You have had today's prize.");
        var prize = calendar.Config.Days.Find(day => day.Id == calendar.Day)?.Prize ?? throw new RequestRefused(ServerError.NOT_FOUND, "This day has no prize.");
        player.Change(s => s.Calendars);
        (calendar.Claimed, calendar.LastDayClaimed) = (true, calendar.Day);
        var days = player.Remember<ClaimedDays>().Ends;
        days[calendarId] = [.. days.GetValueOrDefault(calendarId, []).TakeLast(1), player.State.Calendars.ResetTimestamp];
        player.Did("claim_daily_rewards");
        return prizes.Give(player, [prize], WaitingRewardType.CALENDAR)[0];
    }

    /// <summary>A promotion, a code or money has brought the player another one.</summary>
    public static void Open(PlayerRequest player, Calendar calendar)
    {
        var own = player.Change(s => s.Calendars).PromoCalendars;
        if (own.Exists(other => other.Config.Id == calendar.Config.Id)) return;
        var begun = ModelJson.Read<Calendar>(ModelJson.Write(calendar))!;
        (begun.Day, begun.Unlocked) = (1, true);
        own.Add(begun);
    }

    /// <summary>When the last two days ended on which the player had something from each calendar: that of a clock ahead, and the real one.</summary>
    [StoredAs("ClaimedDays")]
    sealed class ClaimedDays
    {
        public Dictionary<string, long[]> Ends { get; set; } = [];
    }

    static Calendar Begin(CalendarConfig config) => new() { Config = config, Day = 1, Unlocked = true };

    static void GoOn(Calendar calendar)
    {
        calendar.Completed = calendar.Day >= calendar.Config.Days.Count;
        if (calendar.Completed) return; // it stays claimed, so that it locks nothing
        (calendar.Day, calendar.Claimed) = (calendar.Day + 1, false);
    }

    CalendarConfig After(string id)
    {
        var months = world.Calendars.Months;
        return months[(months.FindIndex(month => month.Id == id) + 1) % months.Count];
    }
}

sealed class NewDays(Calendars calendars) : Renewal
{
    public override void Renew(PlayerRequest player) => calendars.Renew(player);
}
