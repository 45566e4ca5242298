namespace Thornvale.Guilds.Tests;

public sealed class GuildComparerTests
{
    const long Now = 1000;

    static readonly Guild[] Guilds =
    [
        Create("full", members: 30, power: 900), Create("closed", type: GuildType.InviteOnly), Create("small", members: 5, power: 700), Create("foreign", language: "POLISH"),
        Create("checked in", tier: 3), Create("outdated", tier: 3, until: Now - 1), Create("french", language: "FRANCE"), Create("for all", language: "ALL"),
    ];

    static Guild Create(string name, int members = 10, int power = 100, GuildType type = GuildType.Open, string language = "GERMAN", int tier = 0, long until = Now + 1) => new()
    {
        Name = name, MembersCount = members, MaxMembers = 30, GuildPower = power, Type = type, CountryCode = language, PreviousCheckInTier = tier,
        NextCheckInRewardTimestamp = until,
    };

    [Theory]
    [InlineData(GuildSortBy.NONE, "fr", "checked in, french, for all, small, foreign, outdated, full, closed")]
    [InlineData(GuildSortBy.POWER, "fr", "full, small, checked in, french, for all, foreign, outdated, closed")]
    [InlineData(GuildSortBy.MEMBER_COUNT, "ru", "full, checked in, for all, foreign, outdated, french, closed, small")]
    [InlineData(GuildSortBy.MEMBER_COUNT, "pl", "full, checked in, foreign, for all, outdated, french, closed, small")]
    public void What_the_player_wants_stands_first(GuildSortBy sortBy, string language, string expected) =>
        Assert.Equal(expected,
            string.Join(", ", Guilds.OrderByDescending(guild => guild, new GuildComparer(sortBy, GuildLanguages.Of(language), level: 10, Now)).Select(guild => guild.Name)));
}
