namespace Thornvale.Core.Model.Config;

public class GuildsConfig : ConfigTables
{
    public List<GuildCost> GuildCreationCost { get; set; } = [];
    public List<GuildCost> GuildUpdateCost { get; set; } = [];
    public int MemberMaxAbsentTime { get; set; }
    public List<RankInfo> RankConfig { get; set; } = [];

    /// <summary>A rank that is not listed permits nothing.</summary>
    public RankInfo GetRankInfo(GuildMemberRank rank) => RankConfig.Find(info => info.Id == rank) ?? new RankInfo { Id = rank };

    public GuildMemberRankFamily GetRankFamily(GuildMemberRank rank) => GetRankInfo(rank).Family;
}

public class GuildCost
{
    public string Name { get; set; } = "";
    public int Amount { get; set; }
}

/// <summary>A rank of guild members and what it permits.</summary>
public class RankInfo
{
    public GuildMemberRank Id { get; set; }
    public GuildMemberRankFamily Family { get; set; }

    /// <summary>How many members may have the rank.</summary>
    public int Limit { get; set; }

    /// <summary>Names of actions; those that act on a member also name the family of ranks they may act on.</summary>
    public string[] Permissions { get; set; } = [];

    public bool HasPermission(GuildAction action) => Permissions.Contains(action.ToString());

    public bool HasPermission(GuildAction action, GuildMemberRankFamily targetRankFamily) =>
        Permissions.Contains($"{action}_{targetRankFamily}".ToUpperInvariant());
}
