namespace Thornvale.Core.Model.Config;

/// <summary>A calendar that gives the player one prize a day.</summary>
public class CalendarConfig
{
    public string Id { get; set; } = "";
    public List<SingleDayData> Days { get; set; } = [];
}

/// <summary>The calendar of a promotion.</summary>
public class CrmCalendarConfig : CalendarConfig;

public class SingleDayData
{
    public int Id { get; set; }
    public RewardItem Prize { get; set; } = new();
}
