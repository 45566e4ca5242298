namespace Thornvale.Core.Model.Config;

/// <summary>A battle against computer-led enemies, for one difficulty.</summary>
public class BattleConfig : ConfigTables
{
    public BattleType BattleType { get; set; }

    /// <summary>The names of the items that may drop.</summary>
    public List<string> PotentialRewards { get; set; } = [];
    public List<RewardItem> DetailedPotentialRewards { get; set; } = [];
    public List<WaveConfig> Waves { get; set; } = [];
    public string BattlefieldName { get; set; } = "";
    public ItemCost Cost { get; set; } = new();

    /// <summary>What finishing the battle unlocks.</summary>
    public List<BattleHexTag> Tags { get; set; } = [];
    public GearBoundaryStars GearStars { get; set; } = new();
    public BattleKey BattleKey { get; set; } = new();

    /// <summary>The price of reviving the defeated heroes.</summary>
    public Price Revive { get; set; }

    [JsonProperty("StarTime_2")] public int StarTime2 { get; set; }

    [JsonProperty("StarTime_3")] public int StarTime3 { get; set; }

    /// <summary>How likely an enemy makes its best move.</summary>
    public float OptimalMoveChance { get; set; } = 1;

    /// <summary>In a competition, the heroes whose damage counts.</summary>
    public List<string> EventHeroes { get; set; } = [];

    /// <summary>What a victory may bring beside experience, each kind once.</summary>
    public List<RewardItem> GetFinds(GameItemsConfig items) =>
    [
        .. DetailedPotentialRewards.Where(find => find.Name != "battle_xp_reward")
            .Concat(PotentialRewards.Select(items.GetType).OfType<GameItemType>().Select(type => new RewardItem { Name = type.Name })).DistinctBy(find => find.Name),
    ];

    public class WaveConfig
    {
        public List<CreatureDescription> Enemies { get; set; } = [];
    }
}

public class BattleKey
{
    public string Id { get; set; } = "";
    public Difficulty Difficulty { get; set; }
}

/// <summary>The star range of the gear that may drop.</summary>
public class GearBoundaryStars
{
    public int Min { get; set; }
    public int Max { get; set; }
}

public enum BattleHexTag
{
    UNKNOWN,
    UnlockGrind,
    UnlockRegion,
}
