namespace Thornvale.Server.World;

/// <summary>When an offer runs.</summary>
public sealed class OfferTime
{
    public enum Rhythm
    {
        ONCE,
        DAY,
        WEEKEND,
        /// <summary>From Friday on.</summary>
        LONG_WEEKEND,
        WEEK,
        MONTH,
    }

    /// <summary>Players below this level don't get it.</summary>
    public int Level { get; set; }
    public Rhythm Every { get; set; }

    /// <summary>How long one runs that comes once.</summary>
    public int Days { get; set; } = 1;

    /// <summary>Offers that take turns: this one has its turn of so many.</summary>
    public int Turn { get; set; }
    public int Turns { get; set; } = 1;

    /// <returns>Its days, if one of them is today.</returns>
    public Period? Now(GameClock clock, long now)
    {
        var today = clock.Day(now);
        var days = Every switch
        {
            Rhythm.DAY => today,
            Rhythm.WEEKEND => clock.Weekdays(now, DayOfWeek.Saturday, 2),
            Rhythm.LONG_WEEKEND => clock.Weekdays(now, DayOfWeek.Friday, 3),
            Rhythm.WEEK => clock.Week(now),
            Rhythm.MONTH => clock.Month(now),
            _ => new(today.First, today.Start, clock.StartOf(today.First.AddDays(Days))),
        };
        var number = Every == Rhythm.MONTH ? days.First.Year * 12 + days.First.Month : days.First.DayNumber / (Every == Rhythm.DAY ? 1 : 7);
        return days.Start <= now && number % Turns == Turn ? days : null;
    }
}
