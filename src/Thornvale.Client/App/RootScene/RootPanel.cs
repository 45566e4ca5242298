using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.App;

/// <summary>The usual screen: a feature's panel, the bottom bar, and what lies over each.</summary>
public sealed record RootPanel(
    [Inject("DefaultPanel")] ExclusivePanelManager DefaultPanel,
    [Inject("BottomBar")] ExclusivePanelManager BottomBar,
    [Inject("DefaultOverlay")] ConditionalPanelManager DefaultOverlay,
    [Inject("BottomBarOverlay")] ConditionalPanelManager BottomBarOverlay);
