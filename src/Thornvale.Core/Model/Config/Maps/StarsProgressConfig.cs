namespace Thornvale.Core.Model.Config;

/// <summary>The rewards for the stars won on each map.</summary>
public class StarsProgressConfig : ConfigTables
{
    public List<StarsMapConfig> Maps { get; set; } = [];
}

public class StarsMapConfig
{
    public Difficulty Difficulty { get; set; }

    /// <summary>The id of the map.</summary>
    public string Id { get; set; } = "";
    public List<StarsTierConfig> Tiers { get; set; } = [];
}

public class StarsTierConfig
{
    /// <summary>The stars that the tier needs.</summary>
    public int Stars { get; set; }
    public List<PotentialRewardItem> Rewards { get; set; } = [];
}
