namespace Thornvale.Altar.Summoning.Scrolls;

/// <summary>A scroll in the list, or the pieces of one.</summary>
public sealed record ScrollItem(string ScrollId)
{
    public int Amount { get; init; }

    /// <summary>So many pieces make a scroll; 0 for a whole one.</summary>
    public int Required { get; init; }
    public bool IsShard => Required > 0;

    /// <summary>A scroll and its pieces can stand in one list.</summary>
    public string Key => IsShard ? $"shard_{ScrollId}" : ScrollId;
    public bool IsNew { get; init; }
    public IReadOnlyList<CreatureRarity> Rarities { get; init; } = [];
    public CreatureRarity HighestRarity { get; init; }
    public bool IsLegendBlessed { get; init; }
    public ScrollBoostType Boost { get; init; }
    public PitySystemState Pity { get; init; }

    /// <summary>Openings in a row without the highest rarity, and how many there can be.</summary>
    public int Streak { get; init; }
    public int Guarantee { get; init; }
    public required Action Open { get; init; }
    public required Action ShowPity { get; init; }
}
