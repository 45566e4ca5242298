namespace Thornvale.Heroes.Index.Relics;

/// <summary>Those who can wear a relic.</summary>
public sealed record HeroesMatchingToRelicList(RelicData Relic, IReadOnlyList<CreatureConfig> Heroes, Action<CreatureConfig> Clicked);
