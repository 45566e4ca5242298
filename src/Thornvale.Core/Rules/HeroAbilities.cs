namespace Thornvale.Core.Rules;

/// <summary>What a hero can do in a battle beside his active skill.</summary>
public static class HeroAbilities
{
    /// <summary>His own passive abilities, and those of his gear sets, his relic and his skill trees. A set that he wears twice over works twice.</summary>
    public static string[] GetBattleAbilities(this Creature hero, GameConfig config) =>
    [
        .. hero.PassiveAbilities,
        .. hero.ActiveSets.SelectMany(id => config.GearSetConfig.Find(set => set.SetConfigId == id)?.SetEffect ?? [])
            .Where(effect => effect.EffectType == GearSetConfig.EffectType.PASSIVE).Select(effect => effect.Effect),
        .. hero.Relic is { } relic && config.GetRelicAbility(relic.ConfigId, relic.Level) is { } ability ? [ability] : Array.Empty<string>(),
        .. hero.SkillTrees.SelectMany(tree => tree.OwnedNodes.Select(place => SkillTreeRules.GetAbility(tree.Id, place))),
    ];

    /// <param name="level">From 0.</param>
    public static string? GetRelicAbility(this GameConfig config, string relicConfigId, int level) =>
        config.RelicsConfig.GetRelicConfig(relicConfigId) is not { } relic ? null
        : config.SkillsLevelsConfig.GetLevelsSkillConfig(relic.PassiveEffectId)?.Levels.ElementAtOrDefault(level) ?? relic.PassiveEffectId;
}
