using Thornvale.Core.Model.State;

namespace Thornvale.Server.World;

/// <summary>An event that comes again, by days/events.json.</summary>
public sealed class EventPlan
{
    /// <summary>Comes each week on this day, unless it runs all month.</summary>
    public DayOfWeek Weekday { get; set; }
    public bool AllMonth { get; set; }
    public InGameEventTag Group { get; set; } = InGameEventTag.DAILY;

    /// <summary>Who stands on its bill.</summary>
    public string Figure { get; set; } = "";

    /// <summary>What brings how many points.</summary>
    public Dictionary<string, int> Steps { get; set; } = [];

    /// <summary>Each takes more points than the one before it.</summary>
    public List<EventReward> Prizes { get; set; } = [];
}
