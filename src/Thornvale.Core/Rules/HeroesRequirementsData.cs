namespace Thornvale.Core.Rules;

/// <summary>Which heroes may fight in a battle. An empty list restricts nothing.</summary>
/// <param name="AscensionRestrictions">Numbers of stars, as the rules write them.</param>
public sealed record HeroesRequirementsData(List<CreatureClass> ClassRestrictions, List<TileColor> ColorRestrictions, List<CreatureFaction> FactionRestrictions,
    List<string> AscensionRestrictions, List<CreatureRarity> RarityRestrictions);
