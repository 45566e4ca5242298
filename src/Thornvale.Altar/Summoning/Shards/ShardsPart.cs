using Thornvale.Altar.Summoning.Scrolls;

namespace Thornvale.Altar.Summoning.Shards;

public sealed class ShardsPart : AltarPart
{
    [SceneField] ScrollListTabPresenter _scrollShards = null!;
    [SceneField] ShardsPanelPresenter _heroShards = null!;
    [SceneField] HeroShardAltarDetailsPanelPresenter _details = null!;

    public override IEnumerable<IDisposable> Register(ScrollsAltarScene scene) =>
        [scene.Tabs.Register<ScrollShardsListTab>(_scrollShards), scene.Tabs.Register<ShardsListTab>(_heroShards), scene.Panels.Register<HeroShardAltarDetailsPanel>(_details)];
}
