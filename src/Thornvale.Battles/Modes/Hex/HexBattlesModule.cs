using Autofac;
using Thornvale.Battles.MultiBattle;

namespace Thornvale.Battles.Modes.Hex;

/// <summary>The battles on the maps, which can be repeated.</summary>
public sealed class HexBattlesModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<CampaignBattleMode>();
        services.Single<DungeonBattleMode>();
        services.Single<HexBattleServices>();
        services.Single<HexBattleAnalyticsHelper>();
        services.Single<QuickBattles>();
        services.Single<RepeatedBattles>();
        services.Single<SavedRunSettings>();
        services.Factory<MultiBattleSettings>();
        services.Factory<MBBattleSummaryOverlay>();
        services.Factory<MBSummaryWindow>();
    }

    public IEnumerable<IFeatureEntry> Features =>
    [
        new BattleFeatureEntry<CampaignBattleMode>(ApplicationFeatures.CAMPAIGN_BATTLE),
        new BattleFeatureEntry<DungeonBattleMode>(ApplicationFeatures.DUNGEON_BATTLE),
    ];
}
