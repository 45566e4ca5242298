/*
 * Models each kind of mission requirement as a small struct around one list, under a shared marker
 * interface so that a mission can hold mixed kinds together.
 * TavernMissionsRequirementsConfigsConverter maps the enum's member names to these structs and
 * back, so a new kind needs a struct, an enum member and an entry in both of its switches.
 */
namespace Thornvale.Core.Model.Config;

/// <summary>What the team of a tavern mission must have.</summary>
public interface ITavernMissionRequirementConfig;

public readonly record struct TavernMissionColorRequirementConfig(IReadOnlyList<TileColor> Colors) : ITavernMissionRequirementConfig;

public readonly record struct TavernMissionFactionRequirementConfig(IReadOnlyList<CreatureFaction> Factions) : ITavernMissionRequirementConfig;

public readonly record struct TavernMissionClassRequirementConfig(IReadOnlyList<CreatureClass> Classes) : ITavernMissionRequirementConfig;

public readonly record struct TavernMissionStarsRequirementConfig(IReadOnlyList<int> Stars) : ITavernMissionRequirementConfig;

public readonly record struct TavernMissionRarityRequirementConfig(IReadOnlyList<CreatureRarity> Rarities) : ITavernMissionRequirementConfig;

public readonly record struct TavernMissionPowerRequirementConfig(IReadOnlyList<int> Power) : ITavernMissionRequirementConfig;

/// <summary>The names of the requirements in JSON.</summary>
public enum TavernMissionRequirementType
{
    COLOR,
    FACTION,
    CLASS,
    STARS,
    RARITY,
    POWER,
}
