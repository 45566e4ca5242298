namespace Thornvale.Client.Analytics;

/// <summary>Teams as pairs: what each hero is, and how far he has come.</summary>
public static class HeroTeamInfoHelper
{
    /// <summary>Ids of heroes whom the player no longer has are passed over.</summary>
    public static List<KeyValuePair<string, string>> GetHeroTeamLevelMap(IEnumerable<int> heroIds, HeroCollection heroes) =>
        [.. heroes.GetCreaturesWithIds(heroIds).Select(hero => Pair(hero.CreatureConfigId, $"{hero.Ascension}{hero.Level:00}"))];

    public static List<KeyValuePair<string, string>> GetHeroTeamLevelMap2(IEnumerable<int> heroIds, HeroCollection heroes) =>
        [.. heroes.GetCreaturesWithIds(heroIds).Select(hero =>
            Pair(hero.CreatureConfigId, $"{hero.Id},{hero.Ascension},{hero.Level:00},{hero.Awakening},{hero.BloodStars}"))];

    public static List<KeyValuePair<string, string>> GetCreaturesLevelMap(IEnumerable<PvpSimpleHero> heroes) =>
        [.. heroes.Select(hero => Pair(hero.CreatureConfigId, $"{hero.Ascension}{hero.Level:00}"))];

    public static List<KeyValuePair<string, string>> GetCreaturesLevelMap(IEnumerable<GuildWarHero> heroes) =>
        [.. heroes.Select(hero => Pair(hero.CreatureConfigId, $"{hero.Id},{hero.Ascension},{hero.Level:00},{hero.Awakening},{hero.BloodStars}"))];

    public static List<KeyValuePair<string, string>> GetCreaturesLevelMapWithUniqueId(IEnumerable<Creature> heroes) =>
        [.. heroes.Select(hero => Pair(hero.CreatureConfigId, $"{hero.Id},{hero.Ascension},{hero.Level:00}"))];

    static KeyValuePair<string, string> Pair(string configId, string level) => new(configId, level);
}
