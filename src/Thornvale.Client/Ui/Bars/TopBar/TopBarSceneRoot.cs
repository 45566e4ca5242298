/*
 * Registers the scene's top bar and currency panel with the overlay's panel manager, as presenters
 * for the models TopBar and CurrencyPanel2, and withdraws both registrations at unload.
 */
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Bars;

public sealed class TopBarSceneRoot : RootElementBase
{
    [SceneField] TopBarPresenter2 _topBar = null!;
    [SceneField] CurrencyPanelPresenter2 _currencies = null!;
    [Inject] ConditionalPanelManager _fullscreenOverlay = null!;

    public override Task Load()
    {
        DisposeOnUnload(_fullscreenOverlay.PresenterMap.Register<TopBar>(_topBar));
        DisposeOnUnload(_fullscreenOverlay.PresenterMap.Register<CurrencyPanel2>(_currencies)); // above the bar's ground
        return Task.CompletedTask;
    }
}
