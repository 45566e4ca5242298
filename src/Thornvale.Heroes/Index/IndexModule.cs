using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Contracts.Index;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Heroes.Index.Details;
using Thornvale.Heroes.Index.Factions;
using Thornvale.Heroes.Index.Gifts;
using Thornvale.Heroes.Index.Relics;

namespace Thornvale.Heroes.Index;

public sealed class IndexModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<IndexFeature>();
        services.Single<IndexMainPanel>();
        services.Single<LexiconService>();
        services.Single<LexiconGifts>();
        services.Single<HeroesIndexTab>();
        services.Single<RelicsIndexTab>();
        services.Single<RelicsIndexRelicDetailsPanel>();
        services.Single<HeroesIndexFactionsListPanel2>();
        services.Single<HeroesIndexHeroDetailsPanel2>();
    }

    public IEnumerable<IFeatureEntry> Features => [new IndexFeatureEntry { Element = typeof(IndexFeature), Backdrop = "album_page" }];
}
