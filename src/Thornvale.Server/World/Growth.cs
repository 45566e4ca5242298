namespace Thornvale.Server.World;

/// <summary>How far heroes have come beside their levels.</summary>
/// <param name="Trees">How much of the skill trees has grown.</param>
/// <param name="Gear">The stars of the gear, and its level.</param>
/// <param name="Relic">The relic's level, from 1.</param>
public sealed record Growth(string Name, int Awakening = 0, float Trees = 0, (int Stars, int Level) Gear = default, int Relic = 0);
