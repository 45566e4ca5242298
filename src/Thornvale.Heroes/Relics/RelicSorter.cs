namespace Thornvale.Heroes.Relics;

/// <summary>How relics are ordered, in the order in which the player is offered it.</summary>
public enum SortRelicBy { RARITY, UPGRADE_LEVEL, NAME }

/// <summary>Orders relics. Equal ones keep their order.</summary>
public sealed class RelicSorter(LocalizationManager texts)
{
    /// <summary>The keys of what the player reads.</summary>
    public static IReadOnlyList<string> Labels { get; } = ["sort.relic.by_rarity", "sort.relic.by_level", "sort.relic.by_name"];

    public List<RelicData> Sort(IEnumerable<RelicData> relics, SortRelicBy sort)
    {
        var byName = texts.ByName;
        return
        [
            .. sort switch
            {
                SortRelicBy.UPGRADE_LEVEL => relics.OrderByDescending(relic => relic.Level).ThenByDescending(relic => relic.Rarity).ThenBy(Name, byName),
                SortRelicBy.NAME => relics.OrderBy(Name, byName).ThenByDescending(relic => relic.Rarity).ThenByDescending(relic => relic.Level),
                _ => relics.OrderByDescending(relic => relic.Rarity).ThenByDescending(relic => relic.Level).ThenBy(Name, byName),
            },
        ];
    }

    string Name(RelicData relic) => texts.GetText(LocalizationHelper.RelicName(relic.Name));
}
