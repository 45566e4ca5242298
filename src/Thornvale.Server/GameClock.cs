using Thornvale.Server.Storage;

namespace Thornvale.Server;

/// <summary>The game's time. It is that of the computer until somebody moves it on. A new day begins at 4:00 where the server stands.</summary>
public sealed class GameClock(TimeProvider time, Database database)
{
    const string Setting = "clock ahead";
    const int Morning = 4;

    long _ahead = database.Read(connection => connection.Value<long>("SELECT value FROM setting WHERE name = @0", Setting));

    /// <summary>Unix seconds, as everywhere in the game's records.</summary>
    public long Now => time.GetUtcNow().ToUnixTimeSeconds() + _ahead;

    /// <summary>When the next day begins.</summary>
    public long Tomorrow => StartOf(DayOf(Now).AddDays(1));

    public DateOnly DayOf(long timestamp) =>
        DateOnly.FromDateTime(TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(timestamp), time.LocalTimeZone).DateTime.AddHours(-Morning));

    public long StartOf(DateOnly day)
    {
        var start = day.ToDateTime(new TimeOnly(Morning, 0));
        return new DateTimeOffset(start, time.LocalTimeZone.GetUtcOffset(start)).ToUnixTimeSeconds();
    }

    /// <summary>Also for a server that starts again: time never goes back.</summary>
    public async Task GoToTomorrow()
    {
        _ahead += Tomorrow - Now;
        await database.Write(connection => connection.Run("INSERT OR REPLACE INTO setting (name, value) VALUES (@0, @1)", Setting, $"{_ahead}"));
    }
}
