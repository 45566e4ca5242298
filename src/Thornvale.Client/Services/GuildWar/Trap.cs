namespace Thornvale.Client.Services.GuildWar;

/// <summary>A kind of traps, and how many of them the guild has.</summary>
public sealed record Trap(string Name, string Icon, int Amount, Price CostToBuy, Price CostToUnlock);
