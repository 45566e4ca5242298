using Thornvale.Client.Services.Filters;
using static Thornvale.Client.Services.Filters.GearFilter.GearStats;

namespace Thornvale.Heroes;

/// <summary>How the bag is ordered, in the order in which the player is offered it.</summary>
public enum SortGearBy { TYPE, RANK, RARITY, UPGRADE_LEVEL, SUB_STAT_1, SUB_STAT_2 }

/// <summary>Orders pieces of gear. Equal ones keep their order.</summary>
public sealed class GearSorter(AnalyticsManager analytics)
{
    /// <summary>The keys of what the player reads.</summary>
    public static IReadOnlyList<string> Labels { get; } =
        ["sort.gear.by_type", "sort.gear.by_rank", "sort.gear.by_rarity", "sort.gear.by_level", "sort.gear.by_sub_stat_1", "sort.gear.by_sub_stat_2"];

    static readonly string[] Reported = ["type", "rank", "rarity", "level", "subStat1", "subStat2"];

    public void Report(SortGearBy sort) => analytics.Send(analytics.GamePreparationEvents.SortItems(Reported[(int)sort], GamePreparationEvents.SortSource.GEAR));

    /// <param name="filter">Says which of the lesser statistics the player looks for. Without one, the best pieces come first.</param>
    public static List<Gear> SortGear(IEnumerable<Gear> gear, SortGearBy sort, GearFilterSet filter)
    {
        var (first, second) = (filter.SelectedAdditionalStat, filter.SelectedAdditionalStat2);
        return
        [
            .. sort switch
            {
                SortGearBy.TYPE => gear.OrderBy(piece => piece.SlotType).ThenByDescending(piece => piece.Stars)
                    .ThenByDescending(piece => piece.Rarity).ThenByDescending(piece => piece.Level),
                SortGearBy.RARITY => ByPlace(gear.OrderByDescending(piece => piece.Rarity).ThenByDescending(piece => piece.Stars)),
                SortGearBy.UPGRADE_LEVEL => gear.OrderByDescending(piece => piece.Level).ThenByDescending(piece => piece.Stars)
                    .ThenByDescending(piece => piece.Rarity).ThenBy(piece => piece.SlotType),
                SortGearBy.SUB_STAT_1 when first != NONE => ByStat(first, second),
                SortGearBy.SUB_STAT_2 when second != NONE => ByStat(second, first),
                _ => ByPlace(gear.OrderByDescending(piece => piece.Stars).ThenByDescending(piece => piece.Rarity)),
            },
        ];

        IEnumerable<Gear> ByStat(GearFilter.GearStats wanted, GearFilter.GearStats other) =>
            ByPlace(gear.OrderByDescending(piece => Sum(piece, wanted)).ThenByDescending(piece => Sum(piece, other))
                .ThenByDescending(piece => piece.Stars).ThenByDescending(piece => piece.Rarity));
    }

    static IEnumerable<Gear> ByPlace(IOrderedEnumerable<Gear> ordered) => ordered.ThenBy(piece => piece.SlotType).ThenByDescending(piece => piece.Level);

    static float Sum(Gear gear, GearFilter.GearStats wanted) =>
        wanted == NONE ? 0 : gear.AdditionalStats.Where(stat => GearFilter.GetGearStat(stat.Statistics, stat.ModificationType) == wanted).Sum(stat => stat.Value);
}
