namespace Thornvale.Client.Ui.Widgets;

/// <summary>What an icon shows of an item, whatever kind of item it is.</summary>
public sealed record ItemLook(string Picture, CreatureRarity Rarity = CreatureRarity.COMMON)
{
    /// <summary>A portrait on the ground of its colour; everything else stands on the ground of its rarity.</summary>
    public TileColor Portrait { get; init; }
    /// <summary>A picture behind the item: the ground of an avatar, or of the gear set whose pieces a chest holds.</summary>
    public string Ground { get; init; } = "";
    /// <summary>How many stars.</summary>
    public string Stars { get; init; } = "";
    /// <summary>The amount, a level, or the stars that it can have.</summary>
    public string Amount { get; init; } = "";
    /// <summary>It is a piece of what the picture shows.</summary>
    public bool IsShard { get; init; }
    /// <summary>The key of words over the picture, such as how long a boost lasts.</summary>
    public string LabelIds { get; init; } = "";
}
