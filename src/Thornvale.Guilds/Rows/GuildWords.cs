using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds;

/// <summary>What is said of a guild in one line: "Led by Mirel, open to all, English".</summary>
public sealed class GuildWords(LocalizationManager texts, UserDetailsService userDetails)
{
    public string About(Guild guild)
    {
        var (leader, door) = (Leader(guild), texts.GetText(guild.Type == GuildType.InviteOnly ? "guild.details.closed" : "guild.details.opened"));
        return Language(guild.CountryCode) is { } language ? texts.GetText("guild.about", leader, door, language) : texts.GetText("guild.about_all", leader, door);
    }

    string Leader(Guild guild) => Text.Escape(userDetails.GetUserDetails(guild.AdminId, UserDetails.Sections.BaseInfo).BaseInfo!.Username);

    /// <summary>Nothing when all are welcome.</summary>
    string? Language(string code) =>
        $"guild.language.{code.ToLowerInvariant()}" is var key && key != "guild.language.all" && texts.HasText(key) ? texts.GetText(key) : null;
}
