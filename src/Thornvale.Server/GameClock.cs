using Thornvale.Server.Storage;

namespace Thornvale.Server;

/// <summary>
/// The game's time. It is that of the computer until somebody moves it on, but never goes back while the server runs. A new day
/// begins at 4:00 where the server stands.
/// </summary>
public sealed class GameClock(TimeProvider time, Database database)
{
    const string Setting = "clock ahead";
    const int Morning = 4, DaysOfWeek = 7;

    long _ahead = database.Read(connection => connection.Value<long>("SELECT value FROM setting WHERE name = @0", Setting));

    readonly Lock _lock = new();
    DateTimeOffset _latest = time.GetUtcNow();
    long _latestTick = time.GetTimestamp();

    /// <summary>Unix seconds, as everywhere in the game's records.</summary>
    public long Now
    {
        get
        {
            lock (_lock)
            {
                var (computer, tick) = (time.GetUtcNow(), time.GetTimestamp());
                // Somebody has set the computer's clock back: the game counts on from where it was.
                _latest = computer >= _latest ? computer : _latest + time.GetElapsedTime(_latestTick, tick);
                _latestTick = tick;
                return _latest.ToUnixTimeSeconds() + _ahead;
            }
        }
    }

    /// <summary>When the next day begins.</summary>
    public long Tomorrow => Day(Now).End;

    /// <summary>The day in which a moment lies, as its week and month below. The next one is that of its end: <c>clock.Week(week.End)</c>.</summary>
    public Period Day(long timestamp) => Between(DayOf(timestamp), day => day.AddDays(1));

    /// <summary>It begins on Monday.</summary>
    public Period Week(long timestamp) => Weekdays(timestamp, DayOfWeek.Monday, DaysOfWeek);

    public Period Month(long timestamp)
    {
        var today = DayOf(timestamp);
        return Between(today.AddDays(1 - today.Day), day => day.AddMonths(1));
    }

    /// <summary>Some weekdays in a row, like each weekend: those in which a moment lies, or else the next ones.</summary>
    public Period Weekdays(long timestamp, DayOfWeek first, int count = 1)
    {
        var today = DayOf(timestamp);
        var since = (today.DayOfWeek - first + DaysOfWeek) % DaysOfWeek;
        return Between(today.AddDays(since < count ? -since : DaysOfWeek - since), day => day.AddDays(count));
    }

    /// <summary>Whether something waits until this time. A later one than it can be was reckoned with a clock that was ahead, and counts for nothing.</summary>
    public static bool IsAhead(long time, long now, long latest) => time > now && time <= latest;

    /// <summary>
    /// The same for the end of a period. Since it was reckoned the time zone may have changed: then it lies elsewhere than that of the
    /// present one, but before that of the next one.
    /// </summary>
    public static bool IsAhead(long end, long now, Func<long, Period> periodOf) => IsAhead(end, now, periodOf(periodOf(now).End).End - 1);

    /// <summary>The same for what waits until the next morning.</summary>
    public bool IsAhead(long morning) => IsAhead(morning, Now, Day);

    public DateOnly DayOf(long timestamp) =>
        DateOnly.FromDateTime(TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(timestamp), time.LocalTimeZone).DateTime.AddHours(-Morning));

    public long StartOf(DateOnly day)
    {
        var start = day.ToDateTime(new TimeOnly(Morning, 0));
        return new DateTimeOffset(start, time.LocalTimeZone.GetUtcOffset(start)).ToUnixTimeSeconds();
    }

    Period Between(DateOnly first, Func<DateOnly, DateOnly> next) => new(first, StartOf(first), StartOf(next(first)));

    /// <summary>Also for a server that starts again: time never goes back.</summary>
    public async Task GoToTomorrow()
    {
        _ahead += Tomorrow - Now;
        await database.Write(connection => connection.Run("INSERT OR REPLACE INTO setting (name, value) VALUES (@0, @1)", Setting, $"{_ahead}"));
    }
}
