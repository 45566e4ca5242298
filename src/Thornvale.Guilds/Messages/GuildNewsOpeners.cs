using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;

namespace Thornvale.Guilds;

/// <summary>A guild has accepted the player's request.</summary>
public sealed class JoinedAGuildOpener(GuildNotices notices, GuildRulesService rules, ApplicationNavigation navigation) : INewsOpener
{
    public NotificationType Type => NotificationType.JOINED_A_GUILD;

    public async Task Open(InGameNotificationDetails details)
    {
        var guild = (JoinedAGuildNotificationDetails)details;
        if (await notices.ShowJoined(guild.GuildBanner, guild.GuildName)) navigation.OpenGuild(GuildsScenePanelTab.LIST);
        await rules.Show();
    }
}

/// <summary>The player's guild goes on without him.</summary>
public sealed class KickedFromGuildOpener(GuildNotices notices, ApplicationNavigation navigation) : INewsOpener
{
    public NotificationType Type => NotificationType.KICKED_FROM_GUILD;

    public async Task Open(InGameNotificationDetails details)
    {
        switch (await notices.ShowKicked((GuildKickedNotificationDetails)details))
        {
            case GuildNotices.AfterKick.FindAnother: navigation.OpenGuild(GuildsScenePanelTab.LIST); break;
            case GuildNotices.AfterKick.ToTheMap: await navigation.OpenRegionMapAsync(); break;
        }
    }
}
