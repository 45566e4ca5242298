using Thornvale.Heroes.Index.Gifts;

namespace Thornvale.Heroes.Index.Catalogue;

/// <summary>A row of the catalogue.</summary>
/// <param name="Key">By which a list knows it again.</param>
public abstract record CatalogueRow(string Key);

public sealed record HeroesIndexFactionDescription(FactionState Faction) : CatalogueRow($"faction {Faction.Faction}");

public sealed record IndexRarityHeader(CreatureRarity Rarity, string Title) : CatalogueRow($"rarity {Rarity}");

/// <summary>The name of a family, and what it brings to have met all of it.</summary>
public sealed record HeroesIndexFamilyGroup(string FamilyId, Counter Counter, LexiconGift? Gift) : CatalogueRow($"family {FamilyId}");

/// <summary>Some heroes side by side.</summary>
public sealed record HeroCards(string Group, int Number, IReadOnlyList<HeroState> Heroes) : CatalogueRow($"heroes {Group} {Number}");

public sealed record RelicCards(CreatureRarity Rarity, int Number, IReadOnlyList<RelicState> Relics) : CatalogueRow($"relics {Rarity} {Number}");
