using Autofac;
using Thornvale.Battles.Modes.Competition;
using Thornvale.Battles.Modes.Hex;
using Thornvale.Battles.MultiBattle;
using Thornvale.Battles.Summary;
using Thornvale.Client.App;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Battles.Modes;

/// <summary>All kinds of battles. Each mode is there as long as the game.</summary>
public sealed class BattleModesModule : IFeatureModule
{
    /// <summary>What every battle shows, from the team to the summary.</summary>
    public static readonly string[] BattleScenes = ["GenericTeamSelection", "BattlefieldScene", "BattleSummaryScene"];

    /// <summary>For battles that can be repeated.</summary>
    public static readonly string[] RepeatedBattleScenes = [.. BattleScenes, "MultiBattleScene"];

    public void Install(ContainerBuilder services)
    {
        services.Single<BattleModeServices>();
        services.Single<BattleLoader>();
        services.Single<BattleParametersFactory>();
        services.Single<SummaryServices>();
        services.Single<HeroHints>();
        services.Single<QuickBattles>();
        services.Single<RepeatedBattles>();
        services.Single<SavedRunSettings>();
        services.Factory<MultiBattleSettings>();
        services.Factory<MBBattleSummaryOverlay>();
        services.Factory<MBSummaryWindow>();
        services.Single<HexBattleServices>();
        services.Single<HexBattleAnalyticsHelper>();
        services.Single<CampaignBattleMode>();
        services.Single<DungeonBattleMode>();
        services.Single<CompetitionBattleMode>();
    }

    public IEnumerable<IFeatureEntry> Features => [new CampaignBattleFeatureEntry(), new DungeonBattleFeatureEntry(), new CompetitionBattleFeatureEntry(BattleScenes)];
}
