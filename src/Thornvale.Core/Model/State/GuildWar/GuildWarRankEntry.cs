namespace Thornvale.Core.Model.State;

/// <summary>A guild in the war's ranking.</summary>
public class GuildWarRankEntry
{
    public int RankingPlace { get; set; }
    public string GuildId { get; set; } = "";
    public string GuildName { get; set; } = "";
    public string GuildBanner { get; set; } = "";
    public int Score { get; set; }
    public GuildWarLeague GuildWarLeague { get; set; }
}
