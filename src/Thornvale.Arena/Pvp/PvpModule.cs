using Autofac;
using Thornvale.Arena.Lessons;
using Thornvale.Client.Services.Arena;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Arena.Pvp;

public sealed class PvpModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<PvpFeature>();
        services.Single<PvpMainPanel>();
        services.Single<PvpCycleEndPanel>();
        services.Single<PvpBattleTab>();
        services.Single<PvpDefenseTab>();
        services.Single<PvpLeaguesTab>();
        services.Single<PvpHistoryTab>();
        services.Single<PvpRankingTab>();
        services.Single<PvpOpponentList>();
        services.Single<DailyArenaChestsPanel>();
        services.Single<LeagueRewards>();
        services.Single<ArenaLesson>();
        services.Single<PvpInfoLesson>();
        services.Single<PvpTabsLesson>();
        services.Factory<BackgroundSelector>();
        services.Factory<LockedPvp>();
        services.Single<PlayerInfo>();
        services.Single<PlayerInfoPanel>();
        services.Single<PlayerInfoOpener>();
        services.RedDot(Destinations.Pvp, (PvpArena arena) => arena.Current is { CycleReward: not null } or { SeasonReward: not null }, isPrize: true);
    }

    public IEnumerable<IFeatureEntry> Features =>
    [
        new FeatureEntry<PvpFeature>(ApplicationFeatures.PVP) { Panels = [typeof(PvpMainPanel)] },
        new UnlinkedFeatureEntry(ApplicationFeatures.PLAYER_INFO) { Element = typeof(PlayerInfo), Panels = [typeof(PlayerInfoPanel)] },
    ];

    public IEnumerable<LobbyTile> Tiles =>
    [
        new("OPEN_PVP", "lobby.label.pvp", Destinations.Pvp) { Click = LobbyClick.Pvp, ShowsOpening = true, Widget = nameof(PvpDailyChestsLobbyWidget) },
    ];
}
