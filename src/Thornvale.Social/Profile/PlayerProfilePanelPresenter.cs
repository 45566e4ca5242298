namespace Thornvale.Social.Profile;

public sealed class PlayerProfilePanelPresenter : TabbedPanelPresenter<PlayerProfilePanel>;
