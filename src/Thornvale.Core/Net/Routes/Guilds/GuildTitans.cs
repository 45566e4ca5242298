/*
 * Describes the guild titan routes: claiming rewards, looking up possible rewards and damage,
 * duplicating a battle and restoring heroes exhausted by a titan. Rewards come in pairs
 * throughout, one set for the player and one for the guild, each with its own damage tier. The
 * lookups use ResponseOnlyMessage with a plain BaseRequestMsg, so they take no fields of their
 * own, while the claim needs the raid boss id. The raid boss notice is a broadcast and declares no
 * body.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimGuildTitanRewardsMessage : GuildWithResponseMessage<ClaimGuildTitanRewardsMessage.Request, ClaimGuildTitanRewardsMessage.Response>
{
    public override string Name => "guild/ClaimTitanRewards";

    public class Request : BaseRequestMsg
    {
        public int RaidBossId { get; set; }
    }

    public class Response
    {
        /// <summary>
        /// Kept apart from GuildDamageTier because the player and the guild are ranked separately;
        /// each tier goes with the prize list that follows it.
        /// </summary>
        public int PlayerDamageTier { get; set; }
        public List<RewardItem> PlayerPrizes { get; set; } = [];
        public int GuildDamageTier { get; set; }
        public List<RewardItem> GuildPrizes { get; set; } = [];
        public int TitanLevel { get; set; }
        public string TitanId { get; set; } = "";
    }
}

public class GetGuildAllTitansPotentialRewardsMessage : ResponseOnlyMessage<BaseRequestMsg, GetGuildAllTitansPotentialRewardsMessage.Response>
{
    public override string Name => "guild/GetAllTitansPotentialRewards";

    /// <summary>
    /// Derives from BaseResponseMsg, which the message base does not demand:
    /// GetGuildTitanDamageInfoResponse below has no such base.
    /// </summary>
    public class Response : BaseResponseMsg
    {
        public List<GuildTitanTierPotentialRewards> TitansRewards { get; set; } = [];
    }
}

/// <summary>
/// One entry of the TitansRewards list; rank, level and ascension together tell which titan
/// strength the two reward lists belong to.
/// </summary>
public class GuildTitanTierPotentialRewards
{
    public int Rank { get; set; }
    public int Level { get; set; }
    public int Ascension { get; set; }
    public List<RewardItem> IndividualRewards { get; set; } = [];
    public List<RewardItem> GuildRewards { get; set; } = [];
}

public class GetGuildTitanDamageInfoMessage : ResponseOnlyMessage<BaseRequestMsg, GetGuildTitanDamageInfoResponse>
{
    public override string Name => "guild/GetTitanDamageInfo";
}

/// <summary>
/// Holds the damage done and the tier reached for player and guild; the rewards for those tiers
/// come from guild/GetTitanPotentialRewards.
/// </summary>
public class GetGuildTitanDamageInfoResponse
{
    public int PlayerDamage { get; set; }
    public int PlayerDamageTier { get; set; }
    public int GuildDamage { get; set; }
    public int GuildDamageTier { get; set; }
}

public class GetGuildTitanPotentialRewardsMessage : ResponseOnlyMessage<BaseRequestMsg, GetGuildTitanPotentialRewardsResponse>
{
    public override string Name => "guild/GetTitanPotentialRewards";
}

public class GetGuildTitanPotentialRewardsResponse
{
    /// <summary>
    /// Both lists share one entry type, so the list an entry sits in is what tells a player tier
    /// from a guild tier.
    /// </summary>
    public List<GuildTitanDamageTier> IndividualTiers { get; set; } = [];
    public List<GuildTitanDamageTier> GuildTiers { get; set; } = [];
}

/// <summary>The reward for damage within a range. Tier 1 is the best.</summary>
public class GuildTitanDamageTier
{
    public int Tier { get; set; }
    /// <summary>
    /// An int like the damage totals in GetGuildTitanDamageInfoResponse, so the two compare without
    /// conversion.
    /// </summary>
    public int DamageMin { get; set; }
    public int DamageMax { get; set; }
    public List<RewardItem> Rewards { get; set; } = [];
}

public class GuildDuplicateTitanBattleMessage : GuildWithResponseMessage<BaseRequestMsg, GuildDuplicateTitanBattleMessage.Response>
{
    public override string Name => "guild/DuplicateTitanBattle";

    public class Response : BaseResponseMsg
    {
        public string BattleId { get; set; } = "";
        public List<RewardItem> Prizes { get; set; } = [];
        public List<CreatureFightData> CreaturesFightData { get; set; } = [];
        /// <summary>
        /// A long, while the damage figures of single creatures below are floats, so adding those
        /// up needs a conversion to compare with this total.
        /// </summary>
        public long TitanDamageReceived { get; set; }
    }

    public class CreatureFightData
    {
        /// <summary>
        /// Null until set, so code reading an entry has to allow for a missing creature.
        /// </summary>
        public CreatureDescription? Creature { get; set; }
        public float DealtDamage { get; set; }
        public float ReceiveDamage { get; set; }
        public float Healed { get; set; }
    }
}

public class NewRaidBossBroadcast : GamestateOnlyBroadcast
{
    public override string Name => "guild/gs/RaidBossNotification";
}

public class HeroRegenerateTitanExhaustedMessage : GamestateWithGuildMessage<HeroRegenerateTitanExhaustedRequest>
{
    public override string Name => "hero/regenerateTitanExhausted";
}

public class HeroRegenerateTitanExhaustedRequest : BaseRequestMsg
{
    /// <summary>
    /// A list, so one request can cover several heroes; it starts empty rather than null.
    /// </summary>
    public List<int> HeroIds { get; set; } = [];
}
