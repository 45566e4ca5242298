using Thornvale.Core.Model.State;

namespace Thornvale.Guilds;

public enum GuildSortBy { NONE, POWER, MEMBER_COUNT }

/// <summary>Which guild the player wants to see first: the greater one. The server's list begins with those that suit him, and stays so when he wishes nothing else.</summary>
/// <param name="language">What the player speaks.</param>
/// <param name="now">The server's time.</param>
public sealed class GuildComparer(GuildSortBy sortBy, GuildLanguage? language, long now) : IComparer<Guild>
{
    public int Compare(Guild? x, Guild? y) => sortBy == GuildSortBy.NONE ? 0 : Rank(x!).CompareTo(Rank(y!));

    (int Wish, bool HasRoom, int Members, bool IsOpen, int CheckInTier, int Language) Rank(Guild guild) => (
        sortBy == GuildSortBy.POWER ? guild.GuildPower : guild.MembersCount,
        HasRoom(guild), guild.MembersCount, guild.Type == GuildType.Open, now < guild.NextCheckInRewardTimestamp ? guild.PreviousCheckInTier : 0, Score(guild.CountryCode));

    public static bool HasRoom(Guild guild) => guild.MembersCount < guild.MaxMembers;

    int Score(string code) => !Enum.TryParse<GuildLanguage>(code, ignoreCase: true, out var spoken) ? 0 : spoken == language ? 2 : spoken == GuildLanguage.ALL ? 1 : 0;
}
