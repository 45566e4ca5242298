using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>The latest wars, to choose one of them by its day.</summary>
public sealed class WarDates(GuildWarService war, Gamestate gamestate, LocalizationManager texts)
{
    const int Most = 10;

    /// <summary>The newest first, and with it the war in which the player takes part now.</summary>
    public List<WarHistory> Read(bool withCurrent)
    {
        var wars = gamestate.Wars.WarsHistory.OrderByDescending(one => one.EndTimestamp).Take(Most);
        if (withCurrent && war.CurrentPhase == WarPhase.WAR && war.IsParticipating())
            wars = wars.Prepend(new() { LocationId = war.CurrentWarId, EndTimestamp = war.CurrentPhaseEndTimestamp });
        return [.. wars.DistinctBy(one => one.LocationId)];
    }

    /// <summary>Several wars of a day are told apart by the hour.</summary>
    public List<DropdownChoice> Describe(IReadOnlyList<WarHistory> wars, Action<string> choose)
    {
        var days = wars.CountBy(one => texts.FormatAsPrettyDate(one.EndTimestamp)).ToDictionary();
        return [.. wars.Select(one =>
            texts.FormatAsPrettyDate(one.EndTimestamp) is var day && days[day] == 1 ? (one, day) : (one, texts.FormatAsPrettyDateWithTime(one.EndTimestamp)))
            .Select(item => new DropdownChoice("guild_war.date", () => choose(item.one.LocationId), item.Item2))];
    }
}
