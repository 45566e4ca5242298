namespace Thornvale.Client.Services.GuildWar;

/// <summary>A kind of war machines, and how many of them there are.</summary>
public sealed record SiegeBooster(GuildWarSiegeBoosterConfig Config, string Name, int Amount);
