namespace Thornvale.Client.Services.Guilds;

/// <summary>What a window tells of a guild, below its banner.</summary>
/// <param name="Words">In the player's language.</param>
public sealed record GuildNotice(string Banner, string GuildName, string Words);
