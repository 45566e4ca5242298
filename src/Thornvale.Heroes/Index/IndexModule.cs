using Autofac;
using Thornvale.Client.Contracts.Index;
using Thornvale.Heroes.Index.Details;
using Thornvale.Heroes.Index.Factions;
using Thornvale.Heroes.Index.Gifts;
using Thornvale.Heroes.Index.Relics;
using static Thornvale.Client.Analytics.GamePreparationEvents;
using static Thornvale.Client.Ui.Windows.FeatureAvailabilityWindowHelper;

namespace Thornvale.Heroes.Index;

public sealed class IndexModule : IFeatureModule
{
    public static readonly Destination Index = new(ApplicationFeatures.INDEX)
    {
        Unlocked = CreateHeroesIndexUnlockedWindow, Introduction = ContentType.INDEX_FEATURE,
    };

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
        services.RedDot(Index, NotificationType.NEW_HERO_IN_INDEX);
        services.RedDot(Index, (Gamestate player, ActiveFeaturesService switches) =>
            switches.IsFeatureActive(Core.Shared.Features.RELICS_INDEX) && player.NotificationCollection.Has(NotificationType.NEW_RELIC_IN_INDEX));
    }

    public IEnumerable<IFeatureEntry> Features =>
        [new IndexFeatureEntry { Element = typeof(IndexFeature), Panels = [typeof(IndexMainPanel), typeof(HeroesIndexFactionsListPanel2)] }];

    public IEnumerable<LobbyTile> Tiles => [new("OPEN_LEXICON", "lobby.label.lexicon", Index) { Click = LobbyClick.Lexicon, OpensAfterLesson = true }];
}
