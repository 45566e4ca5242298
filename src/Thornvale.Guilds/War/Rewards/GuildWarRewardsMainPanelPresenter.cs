namespace Thornvale.Guilds.War;

public sealed class GuildWarRewardsMainPanelPresenter : TabbedPanelPresenter<GuildWarRewardsMainPanel>;
