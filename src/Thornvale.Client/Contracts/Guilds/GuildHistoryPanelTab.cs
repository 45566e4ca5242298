namespace Thornvale.Client.Contracts.Guilds;

public enum GuildHistoryPanelTab { TODAY, YESTERDAY, LAST_WEEK }
