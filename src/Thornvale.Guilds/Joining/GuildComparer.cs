using Thornvale.Core.Model.State;

namespace Thornvale.Guilds;

public enum GuildSortBy { NONE, POWER, MEMBER_COUNT }

/// <summary>Which guild suits a player better: the greater one stands first.</summary>
/// <param name="language">What the player speaks.</param>
/// <param name="now">The server's time.</param>
public sealed class GuildComparer(GuildSortBy sortBy, GuildLanguage? language, long now) : IComparer<Guild>
{
    public int Compare(Guild? x, Guild? y) => Rank(x!).CompareTo(Rank(y!));

    (int Wish, bool HasRoom, int Members, bool IsOpen, int CheckInTier, int Language) Rank(Guild guild) => (
        sortBy switch { GuildSortBy.POWER => guild.GuildPower, GuildSortBy.MEMBER_COUNT => guild.MembersCount, _ => 0 },
        HasRoom(guild), guild.MembersCount, guild.Type == GuildType.Open, now < guild.NextCheckInRewardTimestamp ? guild.PreviousCheckInTier : 0, Score(guild.CountryCode));

    public static bool HasRoom(Guild guild) => guild.MembersCount < guild.MaxMembers;

    int Score(string code) => !Enum.TryParse<GuildLanguage>(code, ignoreCase: true, out var spoken) ? 0 : spoken == language ? 2 : spoken == GuildLanguage.ALL ? 1 : 0;
}
