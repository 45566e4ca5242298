namespace Thornvale.Guilds.War;

/// <summary>The orders in which the members of a war can be listed.</summary>
public static class WarMemberOrder
{
    public static readonly string[] Choices = ["guild_war.sort.by_rank", "guild_war.sort.by_name", "guild_war.sort.by_power", "guild_war.sort.by_squads"];

    /// <param name="choice">The first one begins with those who can still attack.</param>
    public static IOrderedEnumerable<WarMemberItem> Sort(IEnumerable<WarMemberItem> members, int choice) => choice switch
    {
        1 => members.OrderBy(member => member.Profile.Username, StringComparer.InvariantCultureIgnoreCase),
        2 => members.OrderByDescending(member => member.Power),
        3 => members.OrderByDescending(member => member.SquadsCount),
        _ => members.OrderByDescending(member => member.IsSignedForWar ? member.AttacksLeft : 0).ThenByDescending(member => member.Rank),
    };
}
