using System.Globalization;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>What wars have meant for the guilds: their scores and leagues.</summary>
public sealed class WarRanking(GameWorld world, GuildBook guilds)
{
    GuildWarLobbyConfig Rules => world.Config.GuildWarLobbyConfig;

    /// <summary>Of the player's guild; from where it begins when he has none.</summary>
    public int ScoreOf(PlayerRequest player) => guilds.Open(player.State.ClanId) is { } guild ? ScoreOf(guild) : Rules.StartScore;

    public int ScoreOf(GuildRecord guild) => guild.War.Score ?? Rules.StartScore;

    /// <summary>The longer the list, the stronger the guild: their places are their scores.</summary>
    public int ScoreOf(string computedGuild)
    {
        var (lowest, highest) = (Rules.Leagues[1].RankingPoints / 2, Rules.Leagues[^1].RankingPoints);
        return lowest + int.Parse(computedGuild, CultureInfo.InvariantCulture) * (highest - lowest) / world.Company.Guilds.Count;
    }

    /// <summary>From 0, the lowest.</summary>
    public int LeagueOf(int score) => Math.Max(0, Rules.Leagues.FindLastIndex(league => league.RankingPoints <= score));

    /// <summary>All guilds, the best first.</summary>
    public List<GuildWarRankEntry> Rank(long now) =>
    [
        .. guilds.All(now).Select(guild => (guild.Details, Score: guild.People.Any() ? ScoreOf(guild) : ScoreOf(guild.Id)))
            .OrderByDescending(guild => guild.Score).Select((guild, place) => new GuildWarRankEntry
            {
                RankingPlace = place + 1, GuildId = guild.Details.Id, GuildName = guild.Details.Name, GuildBanner = guild.Details.Banner,
                Score = guild.Score, GuildWarLeague = WarPrizes.LeagueAt(LeagueOf(guild.Score)),
            }),
    ];

    /// <summary>What a war has meant for a guild's place, among the others as they stand now.</summary>
    public GuildGetWarResultMessage.LeagueScore Describe(WarSide side, long now)
    {
        var score = side.Score + side.Outcome!.ScoreChange;
        return new()
        {
            ScoreChange = side.Outcome.ScoreChange, CurrentPoints = score, League = Rules.Leagues[LeagueOf(score)].Id,
            RankingPlace = 1 + Rank(now).Count(other => other.GuildId != side.GuildId && other.Score > score),
        };
    }
}
