namespace Thornvale.Core.Rules;

/// <summary>What comes out of a scroll, and how often. The server draws by what the player has read.</summary>
public static class ScrollChances
{
    /// <summary>Opening a scroll that can be blessed takes one of these from who has any.</summary>
    public const string Blessing = "legend_blessing";

    /// <summary>Of so many who are called at once, somebody is always better than the lowest rarity of their scroll.</summary>
    public const int AtOnce = 10;

    /// <summary>0 for a rarity that the scroll's table leaves out.</summary>
    public static float ChanceOf(this ScrollConfig scroll, CreatureRarity rarity) => scroll.HeroesProbabilities?.GetValueOrDefault(rarity) ?? 0;

    public static CreatureRarity[] GetPossibleRarities(this ScrollConfig scroll) =>
        [.. (scroll.HeroesProbabilities ?? []).Where(chance => chance.Value > 0).Select(chance => chance.Key)];

    /// <summary>The one that comes least often, where there is a choice.</summary>
    public static CreatureRarity GetRarest(IReadOnlyDictionary<CreatureRarity, float>? chances) =>
        (chances ?? new Dictionary<CreatureRarity, float>()).Where(chance => chance.Value is > 0 and < 1).OrderBy(chance => chance.Value).FirstOrDefault().Key;

    /// <summary>With the boost: the lowest other rarity gives way to the one that comes more often.</summary>
    public static IReadOnlyDictionary<CreatureRarity, float> GetChances(this ScrollConfig scroll, ActiveScrollBoost boost)
    {
        var chances = scroll.HeroesProbabilities ?? [];
        var raisesRarity = boost.Type is ScrollBoostType.RARITY_BOOST or ScrollBoostType.RARITY_BOOST_ASTRAL;
        if (!raisesRarity || !scroll.TakesPart(boost.Type) || scroll.ChanceOf(boost.Rarity) <= 0) return chances;
        var boosted = new Dictionary<CreatureRarity, float>(chances) { [boost.Rarity] = Math.Min(1, boost.Multiplier * chances[boost.Rarity]) };
        var others = boosted.Where(chance => chance.Key != boost.Rarity && chance.Value > 0).Select(chance => chance.Key).Order().ToArray();
        if (others.Length > 0) boosted[others[0]] = Math.Max(0, 1 - boosted.Where(chance => chance.Key != others[0]).Sum(chance => chance.Value));
        return boosted;
    }

    /// <summary>Whether the player may choose when a legend comes: now for free, or since he has a blessing.</summary>
    public static bool IsLegendBlessed(this ScrollConfig scroll, ScrollBoostType boost, int blessings) =>
        scroll.ChanceOf(CreatureRarity.LEGENDARY) > 0
        && (scroll.IsBlessedForFree(boost) || blessings > 0 && scroll.Features?.Contains(ScrollFeature.BLESSING) == true);

    public static bool IsBlessedForFree(this ScrollConfig scroll, ScrollBoostType boost) =>
        boost is ScrollBoostType.FREE_BLESSING or ScrollBoostType.FREE_BLESSING_ASTRAL && scroll.TakesPart(boost);

    /// <summary>A scroll has a feature with the name of each boost that works for it.</summary>
    public static bool TakesPart(this ScrollConfig scroll, ScrollBoostType boost) =>
        boost != ScrollBoostType.UNDEFINED && scroll.Features?.Any(feature => feature.ToString() == boost.ToString()) == true;
}
