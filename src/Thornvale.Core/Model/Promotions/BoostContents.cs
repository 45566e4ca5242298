/*
 * Holds the data of boosts that run between two timestamps; CrmPromotionConverter creates the
 * class that the promotion's type names, and the serializer fills it. The three scroll boosts
 * share the period, texts and type of their abstract base and add what sets them apart.
 * BoostContent, made for "FreeGearRemoval", derives straight from CrmContent, so a search for
 * ScrollsBoostContent does not find it.
 */
namespace Thornvale.Core.Model.Promotions;

/// <summary>A time in which scrolls are better than usual, for this player.</summary>
public abstract class ScrollsBoostContent : CrmContent
{
    public long StartTimestamp { get; set; }
    public long EndTimestamp { get; set; }
    public string? LabelText { get; set; }
    public string? WindowTitle { get; set; }
    public ScrollBoostType Type { get; set; }
}

public class ScrollsDropRateBoostContent : ScrollsBoostContent
{
    public DropRateBoostGroup[] Groups { get; set; } = [];
}

public class ScrollsRarityBoostContent : ScrollsBoostContent
{
    public CreatureRarity Rarity { get; set; }
    public float Multiplier { get; set; }
    public string? Description { get; set; }
}

public class ScrollsFreeBlessingBoostContent : ScrollsBoostContent
{
    public string? Description { get; set; }
}

/// <summary>Any other boost.</summary>
public class BoostContent : CrmContent
{
    public string Name { get; set; } = "";
    public string Description { get; set; } = "";
    public long StartTimestamp { get; set; }
    public long EndTimestamp { get; set; }
    public string BannerUrl { get; set; } = "";
    public string ContentUrl { get; set; } = "";
    public InGameEventTag EventGroupTag { get; set; }
}
