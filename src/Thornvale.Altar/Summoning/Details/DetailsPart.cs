namespace Thornvale.Altar.Summoning.Details;

public sealed class DetailsPart : AltarPart
{
    [SceneField] ScrollsAltarDetailsPanelPresenter _details = null!;
    [SceneField] ScrollsAltarBottomBarPresenter _bottomBar = null!;

    public override IEnumerable<IDisposable> Register(ScrollsAltarScene scene) =>
        [scene.Panels.Register<ScrollsAltarDetailsPanel>(_details), scene.BottomBars.Register<ScrollsAltarBottomBar>(_bottomBar)];
}
