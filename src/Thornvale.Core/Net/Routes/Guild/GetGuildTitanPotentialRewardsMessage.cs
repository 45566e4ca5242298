/*
 * Defines the guild/GetTitanPotentialRewards call, which returns two separate tier ladders,
 * individual and guild, built from the same tier type.
 */
namespace Thornvale.Core.Net.Routes;

public class GetGuildTitanPotentialRewardsMessage : ResponseOnlyMessage<BaseRequestMsg, GetGuildTitanPotentialRewardsResponse>
{
    public override string Name => "guild/GetTitanPotentialRewards";
}

public class GetGuildTitanPotentialRewardsResponse
{
    public List<GuildTitanDamageTier> IndividualTiers { get; set; } = [];
    public List<GuildTitanDamageTier> GuildTiers { get; set; } = [];
}

/// <summary>The reward for damage within a range. Tier 1 is the best.</summary>
public class GuildTitanDamageTier
{
    /// <summary>
    /// Lower is better, so sorting upwards puts the best reward first.
    /// </summary>
    public int Tier { get; set; }
    public int DamageMin { get; set; }
    public int DamageMax { get; set; }
    public List<RewardItem> Rewards { get; set; } = [];
}
