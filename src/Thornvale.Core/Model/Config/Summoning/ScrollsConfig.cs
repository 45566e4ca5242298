namespace Thornvale.Core.Model.Config;

/// <summary>The scrolls that summon heroes.</summary>
public class ScrollsConfig : List<ScrollConfig>
{
    /// <summary>An empty record for an unknown scroll.</summary>
    public ScrollConfig Get(string scrollId) => Find(scroll => scroll.ScrollId == scrollId);

    public bool Exists(string scrollId) => Exists(scroll => scroll.ScrollId == scrollId);
}

public record struct ScrollConfig
{
    public string? ScrollId { get; set; }
    public Dictionary<CreatureRarity, float>? HeroesProbabilities { get; set; }
    public Price OpenCost { get; set; }
    public Price BuyCost { get; set; }
    public bool DisableOpenMultipleScrolls { get; set; }
    public ScrollVisibility Visibility { get; set; }
    public Pity? Pity { get; set; }
    public ScrollFeature[]? Features { get; set; }
}

/// <summary>Ends a streak of bad luck with a hero of the highest rarity.</summary>
public class Pity
{
    /// <summary>The length of the streak from which its progress is shown.</summary>
    public int Threshold { get; set; }

    /// <summary>The length at which the hero is certain.</summary>
    public int Guarantee { get; set; }

    /// <summary>The counter, which several scrolls may share.</summary>
    public string Id { get; set; } = "";
}
