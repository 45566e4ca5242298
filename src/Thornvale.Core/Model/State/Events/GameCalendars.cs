namespace Thornvale.Core.Model.State;

public class GameCalendars
{
    public long ResetTimestamp { get; set; }
    [Replaced] public List<Calendar> Calendars { get; set; } = [];
    [Replaced] public List<Calendar> PromoCalendars { get; set; } = [];
}

/// <summary>A calendar that gives a prize for each day.</summary>
public class Calendar
{
    public long ResetTimestamp { get; set; }
    public CalendarConfig Config { get; set; } = new();
    public List<string> Layout { get; set; } = [];
    public Dictionary<string, string> Assets { get; set; } = [];
    public Dictionary<string, string> Texts { get; set; } = [];
    public string BackgroundColorHex { get; set; } = "";
    public int LastDayClaimed { get; set; }
    public int Day { get; set; }
    public bool Claimed { get; set; }
    public bool Completed { get; set; }
    public bool Unlocked { get; set; }
    public string NiceName { get; set; } = "";
}

public static class CalendarExtensions
{
    public static bool IsWeekly(this Calendar calendar) => calendar.Config.Days.Count == 7 || calendar.Config.Id.Contains("Weekly", StringComparison.Ordinal);

    /// <summary>What the player can look forward to when he has had today's prize.</summary>
    public static SingleDayData? Tomorrow(this Calendar calendar) =>
        calendar is { Claimed: true, Completed: false } ? calendar.Config.Days.Find(day => day.Id == calendar.Day + 1) : null;
}
