namespace Thornvale.Client.Analytics;

/// <summary>A squad that is attacked in a guild war.</summary>
/// <param name="Exhaust">How often it was attacked before.</param>
public sealed record WarTarget(string WarId, string OpponentGuildId, FieldIdType Field, string TeamId, TeamData Team, CreatureRarity MaxRarity, string Trap, int Exhaust);
