using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.App;

/// <summary>The game connects again by itself. Nothing can be done meanwhile.</summary>
public sealed class ReconnectPanel;
public sealed class ReconnectPanelPresenter : PanelBase<ReconnectPanel>;

/// <summary>This computer has no network.</summary>
public sealed class NoNetworkPanel;
public sealed class NoNetworkPanelPresenter : PanelBase<NoNetworkPanel>;
