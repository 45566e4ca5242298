using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Server.World;

/// <summary>Makes creatures with the statistics that their level and ascension give them.</summary>
public sealed class CreatureBuilder
{
    public const int MaxAscension = 6;
    public const int LevelsPerAscension = 10;

    readonly GameConfig _config;
    readonly Profiles _profiles;

    internal CreatureBuilder(GameConfig config, Profiles profiles) => (_config, _profiles) = (config, profiles);

    /// <summary>The ascension that a creature needs for a level.</summary>
    public static int AscensionFor(int level) => Math.Clamp((level - 1) / LevelsPerAscension + 1, 1, MaxAscension);

    /// <summary>A creature as battles list it.</summary>
    public static CreatureDescription Describe(CreatureConfig creature, int level) => new()
    {
        CreatureConfigId = creature.CreatureConfigId,
        AppearanceId = creature.AppearanceId,
        Color = creature.Color,
        Rarity = creature.Rarity,
        Size = creature.Size,
        Level = level,
        Ascension = AscensionFor(level),
    };

    /// <param name="skillLevel">The level of the creature's skills, for those that have levels.</param>
    public Creature Build(string creatureId, int instanceId, int level, int ascension, int skillLevel = 1)
    {
        var creature = new SimpleHero { Id = instanceId, CreatureConfigId = creatureId, Level = level, Ascension = ascension }
            .ToCreature(_config.CreaturesConfig);
        // The configuration has the statistics with which the creature begins.
        var growth = _profiles.Growth(level, ascension) / _profiles.Growth(1, _config.CreaturesConfig.GetCreatureConfig(creatureId)!.BaseAscension);
        creature.Health = creature.StartHealth = (int)(creature.Health * growth);
        creature.Attack = (int)(creature.Attack * growth);
        creature.Defense = (int)(creature.Defense * growth);
        creature.SkillConfigId = AtLevel(creature.SkillConfigId, skillLevel);
        creature.PassiveAbilities = Array.ConvertAll(creature.PassiveAbilities, ability => AtLevel(ability, skillLevel));
        creature.SkillLevel = creature.PassiveSkillLevel = skillLevel;
        creature.Power = (int)(creature.Health * 0.25f + creature.Attack * 3 + creature.Defense * 2);
        return creature;
    }

    string AtLevel(string id, int level) =>
        _config.SkillsLevelsConfig.GetLevelsSkillConfig(id) is { } levels ? levels.GetSkillIdForLevel(Math.Clamp(level, 1, levels.MaxLevel)) : id;
}
