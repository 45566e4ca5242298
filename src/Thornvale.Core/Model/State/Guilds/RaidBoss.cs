namespace Thornvale.Core.Model.State;

/// <summary>A titan that the whole guild fights.</summary>
public class RaidBoss
{
    public int Id { get; set; }
    public int Rank { get; set; }
    public long EndTimestamp { get; set; }
    public int DamageReceived { get; set; }
    public string CreatureConfigId { get; set; } = "";
    public Creature Titan { get; set; } = new();
    // Read anew with each reply, or its lists would grow.
    [Replaced] public BattleConfig BattleConfig { get; set; } = new();
    /// <summary>By battle id.</summary>
    public RaidBossFightSummaryCollection FightHistory { get; set; } = new();
    /// <summary>By player id.</summary>
    public PlayerRaidBossPrizesCollection PlayerPrizes { get; set; } = new();
}

public class RaidBossCollection : Collection<int, RaidBoss>;

public class RaidBossFightSummaryCollection : Collection<string, TitanFightSummary>;

public class TitanFightSummary
{
    public string BattleId { get; set; } = "";
    public int PlayerId { get; set; }
    public long StartTimestamp { get; set; }
    public long EndTimestamp { get; set; }
    public CreatureFightData[] PlayerHeroes { get; set; } = [];
    public long TitanReceiveDamage { get; set; }
    public uint DragonDamageDealt { get; set; }
    public uint BoostersDamageDealt { get; set; }
    public Dictionary<string, int> UsedBoosters { get; set; } = [];
}

public class CreatureFightData
{
    public HeroDescription Creature { get; set; } = new();
    public uint DealtDamage { get; set; }
    public uint ReceiveDamage { get; set; }
    public uint Healed { get; set; }
}

public class HeroDescription
{
    public int HeroId { get; set; }
    public string CreatureConfig { get; set; } = "";
    public int Level { get; set; }
    public int Ascension { get; set; }
    public int Awakening { get; set; }
    public int BloodStars { get; set; }
}

public class PlayerRaidBossPrizesCollection : Collection<int, PlayerRaidBossPrizes>;

public class PlayerRaidBossPrizes
{
    public int PlayerId { get; set; }
    public int PlayerTier { get; set; }
    public int GuildTier { get; set; }
    public int RaidBossRank { get; set; }
}
