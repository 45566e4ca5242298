namespace Thornvale.Guilds.War;

public sealed class GuildWarFieldTeamsPanelPresenter : SquadListPanelPresenter<GuildWarFieldTeamsPanel>;
