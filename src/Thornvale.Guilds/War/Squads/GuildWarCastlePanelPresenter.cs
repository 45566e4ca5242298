namespace Thornvale.Guilds.War;

public sealed class GuildWarCastlePanelPresenter : SquadListPanelPresenter<GuildWarCastlePanel>;
