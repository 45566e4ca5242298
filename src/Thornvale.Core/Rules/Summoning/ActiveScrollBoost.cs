namespace Thornvale.Core.Rules;

/// <summary>A time in which scrolls are better, wherever it comes from. Without one, it ends never and changes nothing.</summary>
public sealed record ActiveScrollBoost
{
    public long StartTimestamp { get; init; }
    public long EndTimestamp { get; init; } = long.MaxValue;
    public ScrollBoostType Type { get; init; }
    public string? LabelText { get; init; }
    public string? WindowTitle { get; init; }
    public string? Description { get; init; }
    public CreatureRarity Rarity { get; init; }
    public float Multiplier { get; init; }
    public DropRateBoostGroup[] Groups { get; init; } = [];
}
