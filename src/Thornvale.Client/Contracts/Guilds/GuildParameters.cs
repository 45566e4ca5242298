namespace Thornvale.Client.Contracts.Guilds;

public enum GuildsScenePanelTab
{
    LIST, CREATE, MEMBER, TITAN, RANKING, RECEIVED_REQUESTS, SENT_REQUESTS, JOIN, TITAN_REWARDS_INDIVIDUAL, TITAN_REWARDS_GUILD, WAR, TITANS_LEAGUES,
}

public sealed record GuildParameters
{
    public GuildsScenePanelTab StartTab { get; set; }

    /// <summary>The guild to show, for <see cref="GuildsScenePanelTab.JOIN"/>.</summary>
    public string GuildId { get; set; } = "";
}
