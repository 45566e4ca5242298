using Thornvale.Client.Analytics;

namespace Thornvale.Client.Services.Heroes;

/// <summary>How a list of heroes is ordered, in the order in which the player is offered it.</summary>
public enum SortHeroesBy { POWER, HIGHEST_RANK, LOWEST_RANK, HERO_FAMILY, COLOR, NAME, LAST_USED }

/// <summary>Orders lists of heroes as the player wants them.</summary>
public sealed class HeroesSorter(AnalyticsManager analytics, LocalizationManager texts)
{
    /// <summary>The keys of what the player reads.</summary>
    public static IReadOnlyList<string> Labels { get; } = [.. Enum.GetValues<SortHeroesBy>().Select(sort => $"sort.by_{sort.ToString().ToLowerInvariant()}")];

    public void Report(SortHeroesBy sort, GamePreparationEvents.SortSource source) =>
        analytics.Send(analytics.GamePreparationEvents.SortItems(sort.ToString().ToLowerInvariant(), source));

    public List<Creature> SortHeroes(IEnumerable<Creature> heroes, SortHeroesBy sort)
    {
        var byName = texts.ByName;
        return
        [
            .. sort switch
            {
                SortHeroesBy.HIGHEST_RANK => ByRank(heroes.OrderByDescending(hero => hero.Ascension)),
                SortHeroesBy.LOWEST_RANK => heroes.OrderBy(hero => hero.Ascension).ThenBy(hero => hero.Level)
                    .ThenByDescending(hero => hero.Rarity).ThenBy(hero => hero.Color).ThenBy(Name, byName),
                SortHeroesBy.HERO_FAMILY => heroes.OrderByDescending(hero => hero.Rarity).ThenBy(Family, byName).ThenBy(hero => hero.Color)
                    .ThenByDescending(hero => hero.Ascension).ThenByDescending(hero => hero.Level).ThenByDescending(hero => hero.Power),
                SortHeroesBy.COLOR => heroes.OrderBy(hero => hero.Color).ThenByDescending(hero => hero.Ascension).ThenByDescending(hero => hero.Level)
                    .ThenByDescending(hero => hero.Rarity).ThenBy(Name, byName),
                SortHeroesBy.NAME => heroes.OrderBy(Name, byName).ThenByDescending(hero => hero.Ascension)
                    .ThenByDescending(hero => hero.Level).ThenByDescending(hero => hero.Power),
                SortHeroesBy.LAST_USED => ByRank(heroes.OrderByDescending(hero => hero.LastUsed).ThenByDescending(hero => hero.Ascension)),
                _ => heroes.OrderByDescending(hero => hero.Power).ThenBy(Name, byName),
            },
        ];

        IEnumerable<Creature> ByRank(IOrderedEnumerable<Creature> ordered) =>
            ordered.ThenByDescending(hero => hero.Level).ThenByDescending(hero => hero.Rarity).ThenBy(hero => hero.Color).ThenBy(Name, byName);
    }

    string Name(Creature hero) => texts.GetText(LocalizationHelper.CreatureName(hero.CreatureConfigId));
    string Family(Creature hero) => texts.GetText(LocalizationHelper.GetHeroFamilyName(hero.FamilyId));
}
