/*
 * Describes the periods in which scrolls are boosted and reads each into the class for its Type.
 * The base class is abstract, so ScrollsBoostConfigConverter has to pick a concrete one. The
 * normal and astral forms of a boost share a class, and only Type tells them apart.
 */
using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.Config;

public class ScrollsBoostsConfig : List<ScrollsBoostConfig>;

/// <summary>A time in which scrolls are better than usual. The type selects the class.</summary>
[JsonConverter(typeof(ScrollsBoostConfigConverter))]
public abstract class ScrollsBoostConfig
{
    public long StartTimestamp { get; set; }
    public long EndTimestamp { get; set; }
    public string? LabelText { get; set; }
    public string? WindowTitle { get; set; }
    public ScrollBoostType Type { get; set; }
}

/// <summary>Some heroes come more often.</summary>
public class ScrollsDropRateBoostConfig : ScrollsBoostConfig
{
    public DropRateBoostGroup[] Groups { get; set; } = [];
}

/// <summary>Heroes of one rarity come more often.</summary>
public class ScrollsRarityBoostConfig : ScrollsBoostConfig
{
    public CreatureRarity Rarity { get; set; }
    public float Multiplier { get; set; }
    public string? Description { get; set; }
}

public class ScrollsFreeBlessingBoostConfig : ScrollsBoostConfig
{
    public string? Description { get; set; }
}

/// <summary>
/// Ties one chance and description to a set of heroes, so that one boost can hold several such
/// sets.
/// </summary>
public class DropRateBoostGroup
{
    /// <summary>No longer used.</summary>
    public float DropRateBoost { get; set; }
    public float Chance { get; set; }
    public string[] Heroes { get; set; } = [];
    public string? Description { get; set; }
}

sealed class ScrollsBoostConfigConverter : VariantConverter<ScrollsBoostConfig>
{
    protected override ScrollsBoostConfig Create(JObject json, Type declaredType)
    {
        // A missing Type gives null, which the parse rejects without throwing; such a record is
        // read as a drop rate boost.
        if (!Enum.TryParse<ScrollBoostType>(json["Type"]?.ToString(), out var type))
            return new ScrollsDropRateBoostConfig();
        // Text that parses but has no arm throws: "UNDEFINED" ends in the exception, while an
        // unknown word has already returned above. A new ScrollBoostType therefore needs an arm
        // here before the data uses it.
        return type switch
        {
            ScrollBoostType.HEROES_DROP_RATE_BOOST => new ScrollsDropRateBoostConfig(),
            ScrollBoostType.RARITY_BOOST or ScrollBoostType.RARITY_BOOST_ASTRAL => new ScrollsRarityBoostConfig(),
            ScrollBoostType.FREE_BLESSING or ScrollBoostType.FREE_BLESSING_ASTRAL => new ScrollsFreeBlessingBoostConfig(),
            _ => throw new ArgumentOutOfRangeException(nameof(json), type, "A scroll boost has no such type."),
        };
    }
}
