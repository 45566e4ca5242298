namespace Thornvale.Social.Calendars;

public enum CalendarType { UNDEFINED, WEEKLY, MONTHLY, DAILY, PROMO }

/// <summary>What stands behind a tab of the calendars.</summary>
public interface ICalendarPanel
{
    CalendarType CalendarType { get; }
    /// <summary>Empty for what is no calendar.</summary>
    string CalendarId { get; }
    /// <summary>The words on the tab, or their key.</summary>
    string Label { get; }
    /// <summary>Today's prize waits.</summary>
    bool CanClaim { get; }
    /// <summary>It is not the player's yet.</summary>
    bool CanBuy { get; }
    /// <summary>Something waits that the tab tells of.</summary>
    bool HasNews { get; }
    /// <summary>The next prize comes in the morning.</summary>
    bool ShowTimer { get; }
}
