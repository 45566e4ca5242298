using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>What an icon shows of an item, whatever kind of item it is.</summary>
public sealed record ItemLook(string Picture, CreatureRarity Rarity = CreatureRarity.COMMON)
{
    /// <summary>A portrait on the ground of its colour; everything else stands on the ground of its rarity.</summary>
    public TileColor Portrait { get; init; }
    /// <summary>The ground of a gear set, for a chest that holds pieces of it.</summary>
    public string GearSet { get; init; } = "";
    /// <summary>How many stars, or the fewest that it can have with a plus.</summary>
    public string Stars { get; init; } = "";
    /// <summary>The amount, or a level.</summary>
    public string Amount { get; init; } = "";
    /// <summary>It is a piece of what the picture shows.</summary>
    public bool IsShard { get; init; }
    /// <summary>The key of words over the picture, such as how long a boost lasts.</summary>
    public string LabelIds { get; init; } = "";
}
