/*
 * Defines the guild/GetAllTitansPotentialRewards call, which adds no request fields and returns a
 * list of reward entries.
 */
namespace Thornvale.Core.Net.Routes;

public class GetGuildAllTitansPotentialRewardsMessage : ResponseOnlyMessage<BaseRequestMsg, GetGuildAllTitansPotentialRewardsMessage.Response>
{
    public override string Name => "guild/GetAllTitansPotentialRewards";

    public class Response : BaseResponseMsg
    {
        public List<GuildTitanTierPotentialRewards> TitansRewards { get; set; } = [];
    }
}

/// <summary>
/// One entry is identified by rank, level and ascension together, and holds separate lists for the
/// individual and the guild.
/// </summary>
public class GuildTitanTierPotentialRewards
{
    public int Rank { get; set; }
    public int Level { get; set; }
    public int Ascension { get; set; }
    public List<RewardItem> IndividualRewards { get; set; } = [];
    public List<RewardItem> GuildRewards { get; set; } = [];
}
