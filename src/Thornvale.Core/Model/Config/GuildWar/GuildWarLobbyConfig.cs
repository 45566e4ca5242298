namespace Thornvale.Core.Model.Config;

public class GuildWarLobbyConfig : ConfigTables
{
    /// <summary>The score with which a guild begins.</summary>
    public int StartScore { get; set; }

    /// <summary>From the lowest league up.</summary>
    public List<GuildWarLeagueConfig> Leagues { get; set; } = [];
}

public class GuildWarLeagueConfig
{
    public string Id { get; set; } = "";

    /// <summary>The score at which the league begins.</summary>
    public int RankingPoints { get; set; }
}
