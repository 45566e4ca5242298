using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Players;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;

namespace Thornvale.Guilds;

/// <summary>What is said of a guild in one line: "Led by Mirel, open to all, English".</summary>
public sealed class GuildWords(LocalizationManager texts, UserDetailsService userDetails)
{
    public string About(Guild guild) =>
        texts.GetText("guild.about", Leader(guild), texts.GetText(guild.Type == GuildType.InviteOnly ? "guild.details.closed" : "guild.details.opened"),
        Language(guild.CountryCode));

    string Leader(Guild guild) => Text.Escape(userDetails.GetUserDetails(guild.AdminId, UserDetails.Sections.BaseInfo).BaseInfo!.Username);

    string Language(string code)
    {
        var key = $"guild.language.{code.ToLowerInvariant()}";
        return texts.HasText(key) ? texts.GetText(key) : texts.GetText("guild.language.all");
    }
}
