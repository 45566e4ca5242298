using Autofac;
using Thornvale.Altar.Summoning.Boosts;
using Thornvale.Altar.Summoning.Chances;
using Thornvale.Altar.Summoning.Choice;
using Thornvale.Altar.Summoning.Details;
using Thornvale.Altar.Summoning.Lessons;
using Thornvale.Altar.Summoning.Main;
using Thornvale.Altar.Summoning.Scrolls;
using Thornvale.Client.Contracts.Altar;

namespace Thornvale.Altar.Summoning;

/// <summary>A part of the altar with services of its own brings them in a module of its own.</summary>
public sealed class AltarModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<AltarFeature>();
        services.Single<Summon>();
        services.Single<SummonGuard>();
        services.Single<SummonRoom>();
        services.Single<AltarItems>();
        services.Single<AltarMainPanel>();
        services.Single<ScrollsListTab>();
        services.Single<ScrollsAltarDetailsPanel>();
        services.Single<ScrollsAltarBottomBar>();
        services.Single<BoostStrip>();
        services.Single<ChancesWindows>();
        services.Single<HeroSelectionService>();
        services.Single<HeroSummonSelectionPanel>();
        services.Single<AltarHandlers>();
        services.Single<OpenScrollHandler>();
        services.RedDot(Destinations.Altar, NotificationType.LOOTBOX, NotificationType.HERO_SHARD, NotificationType.SCROLL_SHARD);
    }

    public IEnumerable<IFeatureEntry> Features => [new ScrollsAltarFeatureEntry { Element = typeof(AltarFeature), Panels = [typeof(AltarMainPanel)] }];
}
