namespace Thornvale.Core.Model.State;

/// <summary>A reward whose amount is not decided yet.</summary>
public class PotentialRewardItem : RewardItem
{
    public int AmountMin { get; set; }
    public int AmountMax { get; set; }

    /// <summary>Some tables name the item so.</summary>
    [JsonProperty]
    string Item { set => Name = value; }
}

/// <summary>A piece of gear of which only the possible sets, stars and rarities are known.</summary>
public class PotentialGearSetRewardItem : PotentialRewardItem
{
    public int StarsMin { get; set; }
    public int StarsMax { get; set; }
    public List<string> Sets { get; set; } = [];
    public List<CreatureRarity> Rarities { get; set; } = [];

    [JsonProperty]
    List<int> Stars { set => (StarsMin, StarsMax) = (value.Min(), value.Max()); }

    public override GameItem ToGameItem(GameItemsConfig config) =>
        new ChestGearItem { Name = Name, Amount = Amount, Rarities = Rarities, StarsMin = StarsMin, StarsMax = StarsMax };

    /// <summary>One reward for each possible set.</summary>
    public List<PotentialGearSetRewardItem> CreateSetsRewards() => [.. Sets.Select(set =>
    {
        var reward = (PotentialGearSetRewardItem)MemberwiseClone();
        (reward.Name, reward.Sets) = (set, [set]);
        return reward;
    })];

    // A copy has lost its range of amounts; screens rely on the single amount then.
    protected override void CopyLists() => (Sets, Rarities, AmountMin, AmountMax) = ([.. Sets], [.. Rarities], 0, 0);
}

public class PotentialShardRewardItem : PotentialRewardItem
{
    public string RelatedGameItem { get; set; } = "";

    public GameItem CreateRelatedGameItem() => new() { Name = RelatedGameItem, Amount = Amount };
    public override GameItem ToGameItem(GameItemsConfig config) => CreateRelatedGameItem();
    protected override void CopyLists() => (AmountMin, AmountMax) = (0, 0);
}

/// <summary>A chest of which only the possible content is known.</summary>
public class PotentialChestReward : RewardItem
{
    public List<RewardItem> PotentialRewards { get; set; } = [];
    public int StarsMin { get; set; }
    public int StarsMax { get; set; }
    public List<CreatureRarity> Rarities { get; set; } = [];

    [JsonProperty]
    List<int> Stars { set => (StarsMin, StarsMax) = (value.Min(), value.Max()); }

    public override GameItem ToGameItem(GameItemsConfig config) =>
        new ChestGearItem { Name = Name, Amount = Amount, Rarities = Rarities, StarsMin = StarsMin, StarsMax = StarsMax };
    protected override void CopyLists() => (PotentialRewards, Rarities) = ([.. PotentialRewards], [.. Rarities]);
}
