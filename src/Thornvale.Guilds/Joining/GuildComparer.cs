namespace Thornvale.Guilds;

public enum GuildSortBy { NONE, POWER, MEMBER_COUNT }

/// <summary>
/// Which guild the player wants to see first: the greater one. The server's list begins with those that suit him. When he wishes nothing else, only what it does not
/// know of lifts a guild there: whether it is lively, and speaks his language.
/// </summary>
/// <param name="language">What the player speaks.</param>
/// <param name="level">Not every open guild takes everybody.</param>
/// <param name="now">The server's time.</param>
public sealed class GuildComparer(GuildSortBy sortBy, GuildLanguage? language, int level, long now) : IComparer<Guild>
{
    public int Compare(Guild? x, Guild? y) => sortBy == GuildSortBy.NONE ? Suit(x!).CompareTo(Suit(y!)) : Rank(x!).CompareTo(Rank(y!));

    (bool TakesHim, int CheckInTier, int Language) Suit(Guild guild) =>
        (guild.Type == GuildType.Open && HasRoom(guild) && guild.JoinConditions.CommanderLevel <= level, CheckInTier(guild), Score(guild.CountryCode));

    (int Wish, bool HasRoom, int Members, bool IsOpen, int CheckInTier, int Language) Rank(Guild guild) => (
        sortBy == GuildSortBy.POWER ? guild.GuildPower : guild.MembersCount, HasRoom(guild), guild.MembersCount, guild.Type == GuildType.Open, CheckInTier(guild),
        Score(guild.CountryCode));

    public static bool HasRoom(Guild guild) => guild.HasRoom || guild.MembersCount < guild.MaxMembers;

    int CheckInTier(Guild guild) => now < guild.NextCheckInRewardTimestamp ? guild.PreviousCheckInTier : 0;
    int Score(string code) => !Enum.TryParse<GuildLanguage>(code, ignoreCase: true, out var spoken) ? 0
        : spoken == language ? 2 : spoken == GuildLanguage.ALL ? 1 : 0;
}
