using Thornvale.Arena.Crystalium;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Arena.Pvp;

public sealed class PvpScene : RootElementBase
{
    [SceneField] PvpMainPanelPresenter _main = null!;
    [SceneField] PvpCycleEndPanelPresenter _cycleEnd = null!;
    [SceneField] LockedPvpPresenter _locked = null!;
    [SceneField] PvpBattleTabPresenter _battleTab = null!;
    [SceneField] PvpDefenseTabPresenter _defenseTab = null!;
    [SceneField] PvpLeaguesTabPresenter _leaguesTab = null!;
    [SceneField] PvpHistoryTabPresenter _historyTab = null!;
    [SceneField] PvpRankingTabPresenter _rankingTab = null!;
    [SceneField] BackgroundSelectorPresenter _backgroundsWindow = null!;
    [SceneField] WinStreakInfoPresenter _streakWindow = null!;
    [SceneField] LeagueRewardWindowPresenter _rewardWindow = null!;
    [SceneField] PvpCrystaliumTabPresenter _crystaliumTab = null!;
    [SceneField] PvpCrystaliumLevelUpInfoWindowPresenter _crystalLevels = null!;
    [SceneField] PvpCrystaliumLevelUpConfirmWindowPresenter _crystalLevelUp = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;
    [Inject] WindowStack _windows = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] PvpFeature _feature = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<PvpMainPanel>(_main));
        DisposeOnUnload(_panels.PresenterMap.Register<PvpCycleEndPanel>(_cycleEnd));
        DisposeOnUnload(_panels.PresenterMap.Register<LockedPvp>(_locked));
        DisposeOnUnload(_main.Tabs.Register<PvpBattleTab>(_battleTab));
        DisposeOnUnload(_main.Tabs.Register<PvpDefenseTab>(_defenseTab));
        DisposeOnUnload(_main.Tabs.Register<PvpLeaguesTab>(_leaguesTab));
        DisposeOnUnload(_main.Tabs.Register<PvpHistoryTab>(_historyTab));
        DisposeOnUnload(_main.Tabs.Register<PvpRankingTab>(_rankingTab));
        DisposeOnUnload(_windows.PresenterMap.Register<BackgroundSelector>(_backgroundsWindow));
        DisposeOnUnload(_windows.PresenterMap.Register<WinStreakInfoWindow>(_streakWindow));
        DisposeOnUnload(_windows.PresenterMap.Register<LeagueRewardWindow>(_rewardWindow));
        DisposeOnUnload(_main.Tabs.Register<PvpCrystaliumTab>(_crystaliumTab));
        DisposeOnUnload(_windows.PresenterMap.Register<PvpCrystaliumLevelUpInfoWindow>(_crystalLevels));
        DisposeOnUnload(_windows.PresenterMap.Register<PvpCrystaliumLevelUpConfirmWindow>(_crystalLevelUp));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.PVP, _feature));
        return Task.CompletedTask;
    }
}
