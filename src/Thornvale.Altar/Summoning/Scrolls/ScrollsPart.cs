namespace Thornvale.Altar.Summoning.Scrolls;

public sealed class ScrollsPart : AltarPart
{
    [SceneField] ScrollListTabPresenter _scrolls = null!;

    public override IEnumerable<IDisposable> Register(ScrollsAltarScene scene) => [scene.Tabs.Register<ScrollsListTab>(_scrolls)];
}
