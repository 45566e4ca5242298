namespace Thornvale.Client.Services.Guilds;

/// <summary>What a window tells of a guild, below its banner.</summary>
/// <param name="Words">In the player's language.</param>
/// <param name="IsGood">The light behind the banner tells it at first sight; there is none where nothing was decided.</param>
public sealed record GuildNotice(string Banner, string GuildName, string Words, bool? IsGood = null);
