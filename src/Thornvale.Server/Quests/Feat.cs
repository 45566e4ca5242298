namespace Thornvale.Server.Quests;

/// <summary>Something that a player has done, in the words of the quests.</summary>
/// <param name="To">To what: the name of an item, a hero or a feature, a piece of gear, or one of the records below.</param>
public sealed record Feat(string What, int Amount, object? To);

public sealed record FoughtBattle(BattleKey Battle, BattleType Type, BattleStatus Result);

public sealed record VisitedRegion(string Region, Difficulty Difficulty);
