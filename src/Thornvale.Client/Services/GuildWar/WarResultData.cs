namespace Thornvale.Client.Services.GuildWar;

/// <summary>How a war has ended.</summary>
public sealed record WarResultData
{
    /// <summary>For the player's guild.</summary>
    public BattleStatus Status { get; init; }
    public List<GuildGetWarResultMessage.UserResult> UsersResults { get; init; } = [];
    /// <summary>By guild id.</summary>
    public Dictionary<string, GuildGetWarResultMessage.GuildResult> GuildsResults { get; init; } = [];
    public int CommonChestAmount { get; init; }
    public int TreasureChestAmount { get; init; }
    public string UserGuildId { get; init; } = "";
    public GuildGetWarResultMessage.LeagueScore LeagueScores { get; init; } = new();
    public GuildWarUserWithPoints Mvp { get; init; } = new(null, 0, 0);
    public GuildWarUserWithPoints Svp { get; init; } = new(null, 0, 0);
    /// <summary>Null for somebody who has not taken part.</summary>
    public GuildGetWarResultMessage.UserResult? PlayerResults { get; init; }
    /// <summary>For the player's own chest.</summary>
    public int UserPoints { get; init; }

    public static WarResultData From(GuildGetWarResultMessage.Response reply, int player, bool uncapped, int chestLimit)
    {
        (int Attack, int Defense) PointsOf(GuildGetWarResultMessage.UserResult? user) => user?.UserPointsType?.GetPoints(uncapped) ?? default;
        GuildWarUserWithPoints Best(GuildGetWarResultMessage.UserResult? user) => new(user?.Member?.Profile, PointsOf(user).Attack, PointsOf(user).Defense);
        var own = reply.UsersResults.Find(user => user.Member?.UserId == player);
        return new()
        {
            Status = reply.Status, UsersResults = reply.UsersResults, GuildsResults = reply.GuildsResults, CommonChestAmount = reply.CommonChestAmount,
            TreasureChestAmount = reply.TreasureChestAmount, UserGuildId = reply.UserGuildId, LeagueScores = reply.LeagueScore ?? new(), Mvp = Best(reply.Mvp),
            Svp = Best(reply.Svp), PlayerResults = own, UserPoints = own?.UserPointsType?.GetTotalPointsForChest(chestLimit) ?? 0,
        };
    }
}

/// <summary>One of the best two players of a war.</summary>
public sealed record GuildWarUserWithPoints(ProfileInfo? Profile, int OffensePoints, int DefensePoints);
