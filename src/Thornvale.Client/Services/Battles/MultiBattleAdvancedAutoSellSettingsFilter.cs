namespace Thornvale.Client.Services.Battles;

/// <summary>Which gear is sold as soon as it is found: for each rarity, the numbers of stars.</summary>
public sealed class MultiBattleAdvancedAutoSellSettingsFilter
{
    public static readonly IReadOnlyList<int> AllStars = [1, 2, 3, 4, 5, 6];
    public static readonly IReadOnlyList<CreatureRarity> Rarities =
        [CreatureRarity.COMMON, CreatureRarity.UNCOMMON, CreatureRarity.RARE, CreatureRarity.EPIC, CreatureRarity.LEGENDARY];

    readonly HashSet<(CreatureRarity Rarity, int Stars)> _selected = [];

    public bool IsAllStarsSelected => _selected.Count == Rarities.Count * AllStars.Count;

    public bool Contains(int stars, CreatureRarity rarity) => _selected.Contains((rarity, stars));
    public IEnumerable<CreatureRarity> GetSelectedRaritiesForStar(int stars) => Rarities.Where(rarity => Contains(stars, rarity));

    public void Select(CreatureRarity rarity, int stars, bool selected)
    {
        if (selected) _selected.Add((rarity, stars));
        else _selected.Remove((rarity, stars));
    }

    /// <summary>In all rarities.</summary>
    public void Select(int stars, bool selected)
    {
        foreach (var rarity in Rarities) Select(rarity, stars, selected);
    }

    public void SelectAll(bool selected)
    {
        foreach (var stars in AllStars) Select(stars, selected);
    }

    public void CopyFrom(MultiBattleAdvancedAutoSellSettingsFilter other)
    {
        _selected.Clear();
        _selected.UnionWith(other._selected);
    }

    public List<int> GetAllSelectedStars() => [.. AllStars.Where(stars => GetSelectedRaritiesForStar(stars).Any())];

    /// <summary>As the server hears it.</summary>
    public Dictionary<CreatureRarity, List<int>> GenerateSelectedGearAutoSellRules() =>
        Rarities.ToDictionary(rarity => rarity, rarity => AllStars.Where(stars => Contains(stars, rarity)).ToList());
}
