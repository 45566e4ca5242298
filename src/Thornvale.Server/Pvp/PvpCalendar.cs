namespace Thornvale.Server.Pvp;

/// <summary>
/// A cycle of the arena is a week. It begins on Monday, after a short break, and some of them make a season. Each season comes at any time of the year,
/// so players read the name of a place in the vale.
/// </summary>
public sealed class PvpCalendar(GameClock clock, GameWorld world)
{
    const int DaysOfWeek = 7;

    /// <summary>The cycle of a moment as it begins; in a break the one to come.</summary>
    public ArenaPvpParticipantCycleData CycleAt(long time)
    {
        var (rules, week) = (world.Economy.Arena, clock.Week(time));
        var index = week.First.DayNumber / DaysOfWeek;
        var (season, number) = (index / rules.CyclesPerSeason, index % rules.CyclesPerSeason);
        var name = rules.Seasons[season % rules.Seasons.Count];
        return new()
        {
            CycleId = $"cycle_{index}",
            CycleNumber = number,
            SeasonId = name,
            SeasonViewId = name,
            CycleStartTimestamp = week.Start + rules.Break,
            CycleEndTimestamp = week.End,
            SeasonEndTimestamp = clock.StartOf(week.First.AddDays((rules.CyclesPerSeason - number) * DaysOfWeek)),
        };
    }
}
