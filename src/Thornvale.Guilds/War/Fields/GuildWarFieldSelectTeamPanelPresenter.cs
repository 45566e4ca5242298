namespace Thornvale.Guilds.War;

public sealed class GuildWarFieldSelectTeamPanelPresenter : SquadListPanelPresenter<GuildWarFieldSelectTeamPanel>;
