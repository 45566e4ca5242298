using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Social.Profile;

public sealed class PlayerProfilePanelPresenter : TabbedPanelPresenter<PlayerProfilePanel>;
