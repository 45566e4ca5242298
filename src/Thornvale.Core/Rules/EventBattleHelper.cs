using System.Globalization;

namespace Thornvale.Core.Rules;

/// <summary>Some battles are for some heroes only: this reads it from their rules, and tells who may fight.</summary>
public sealed class EventBattleHelper(GameConfig config, Gamestate gamestate)
{
    static readonly Dictionary<string, TileColor> Colors =
        ByName(TileColor.RED, TileColor.BLUE, TileColor.GREEN, TileColor.PURPLE, TileColor.YELLOW, TileColor.NEUTRAL);
    static readonly Dictionary<string, CreatureFaction> Factions = ByName([.. Enum.GetValues<CreatureFaction>().Except([CreatureFaction.UNDEFINED])]);
    static readonly Dictionary<string, CreatureClass> Classes = ByName([.. Enum.GetValues<CreatureClass>().Except([CreatureClass.UNDEFINED])]);
    static readonly Dictionary<string, CreatureRarity> Rarities = ByName([.. Enum.GetValues<CreatureRarity>().Except([CreatureRarity.UNDEFINED])]);

    public HeroesRequirementsData GetHeroesRequirementsData(IReadOnlyList<BattleSpecialRule> rules) => new(
        Read(rules, BattleRuleType.AUTO_FILTER_CLASS, Classes), Read(rules, BattleRuleType.AUTO_FILTER_COLOR, Colors),
        Read(rules, BattleRuleType.AUTO_FILTER_FACTION, Factions), [.. Names(rules, BattleRuleType.AUTO_FILTER_ASCENSION)],
        Read(rules, BattleRuleType.AUTO_FILTER_RARITY, Rarities));

    public bool AreConditionsSatisfied(Creature hero, IReadOnlyList<BattleSpecialRule> rules)
    {
        var required = GetHeroesRequirementsData(rules);
        return Allows(required.ColorRestrictions, hero.Color)
            && Allows(required.FactionRestrictions, config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId)?.Faction ?? CreatureFaction.UNDEFINED)
            && Allows(required.ClassRestrictions, hero.Class)
            && Allows(required.RarityRestrictions, hero.Rarity)
            && Allows(required.AscensionRestrictions, hero.Ascension.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Empty places, and those of heroes who are gone, stand in nobody's way.</summary>
    public bool AreConditionsSatisfiedForTeam(Team team, IReadOnlyList<BattleSpecialRule> rules) =>
        gamestate.HeroCollection.GetCreaturesWithIds(team.Heroes).All(hero => AreConditionsSatisfied(hero, rules));

    static bool Allows<T>(List<T> restrictions, T value) => restrictions.Count == 0 || restrictions.Contains(value);

    /// <summary>Names that nobody knows restrict nothing.</summary>
    static List<T> Read<T>(IReadOnlyList<BattleSpecialRule> rules, BattleRuleType type, Dictionary<string, T> values) =>
        [.. Names(rules, type).Select(name => name.ToLowerInvariant()).Where(values.ContainsKey).Select(name => values[name])];

    static IEnumerable<string> Names(IReadOnlyList<BattleSpecialRule> rules, BattleRuleType type) =>
        rules.Where(rule => rule.Type == type).SelectMany(rule => rule.ModificatorId.Split(';'));

    static Dictionary<string, T> ByName<T>(params T[] values) where T : struct, Enum => values.ToDictionary(value => value.ToString().ToLowerInvariant());
}
