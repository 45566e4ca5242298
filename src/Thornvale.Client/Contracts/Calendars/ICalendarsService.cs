namespace Thornvale.Client.Contracts.Calendars;

/// <summary>The calendars that give a prize each day.</summary>
public interface ICalendarsService
{
    bool HasPrizeToClaim { get; }
}
