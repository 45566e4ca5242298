namespace Thornvale.DevTools;

/// <summary>A value of a creature that a developer may change. What it may be decides the setter.</summary>
/// <param name="Grows">The server tells what else follows from it.</param>
public sealed record CreatureStat(string Name, Func<Creature, float> Get, Action<Creature, float> Set, bool Grows = false)
{
    const float Least = .1f;

    public static IReadOnlyList<CreatureStat> AllOf(GameConfig config)
    {
        var ascensions = config.AscensionMaxLevelConfig;
        return
        [
            new("ASCENSION", creature => creature.Ascension, (creature, value) =>
            {
                creature.Ascension = Math.Clamp((int)value, 1, ascensions.GetMaxAscension());
                creature.Awakening = Math.Min(creature.Awakening, creature.Ascension);
                creature.Level = Math.Min(creature.Level, ascensions.GetMaxLevelForAscension(creature.Ascension));
            }, Grows: true),
            new("LEVEL", creature => creature.Level,
                (creature, value) => creature.Level = Math.Clamp((int)value, 1, ascensions.GetMaxLevelForAscension(creature.Ascension)), Grows: true),
            new("AWAKENING", creature => creature.Awakening, (creature, value) => creature.Awakening = Math.Clamp((int)value, 0, creature.Ascension), Grows: true),
            new("HEALTH", creature => creature.Health, (creature, value) => creature.Health = creature.StartHealth = (int)value),
            new("ATTACK", creature => creature.Attack, (creature, value) => creature.Attack = (int)value),
            new("DEFENSE", creature => creature.Defense, (creature, value) => creature.Defense = (int)value),
            new("CRITICAL_DAMAGE_FACTOR", creature => creature.CriticalDamageFactor, (creature, value) => creature.CriticalDamageFactor = Math.Clamp(value, 0, 1)),
            new("CRITICAL_CHANCE_FACTOR", creature => creature.CriticalChanceFactor, (creature, value) => creature.CriticalChanceFactor = Math.Clamp(value, 0, 1)),
            new("SPEED_GAIN", creature => creature.SpeedGainFactor, (creature, value) => creature.SpeedGainFactor = Math.Max(Least, value)),
            new("MANA_GAIN", creature => creature.ManaGainFactor, (creature, value) => creature.ManaGainFactor = Math.Max(Least, value)),
            new("RESISTANCE", creature => creature.Resistance, (creature, value) => creature.Resistance = (int)value),
            new("ACCURACY", creature => creature.Accuracy, (creature, value) => creature.Accuracy = (int)value),
            new("SCALE_MULTIPLIER", creature => creature.ScaleMultiplier, (creature, value) => creature.ScaleMultiplier = Math.Max(Least, value)),
            new("SKILL_LEVEL", creature => creature.SkillLevel, (creature, value) => (creature.SkillConfigId, creature.SkillLevel) = AtLevel(creature.SkillConfigId, value)),
            new("PASSIVE_SKILL_LEVEL", creature => creature.PassiveSkillLevel, (creature, value) =>
            {
                var abilities = Array.ConvertAll(creature.PassiveAbilities, ability => AtLevel(ability, value));
                creature.PassiveAbilities = Array.ConvertAll(abilities, ability => ability.Id);
                creature.PassiveSkillLevel = abilities.Select(ability => ability.Level).DefaultIfEmpty().Max();
            }),
        ];

        // Levels count from 0. Each of a skill is a record of its own.
        (string Id, int Level) AtLevel(string skillId, float value)
        {
            if (config.SkillsLevelsConfig.GetLevelsSkillConfig(skillId) is not { } levels) return (skillId, 0);
            var level = Math.Clamp((int)value, 0, levels.MaxLevel - 1);
            return (levels.Levels[level], level);
        }
    }
}
