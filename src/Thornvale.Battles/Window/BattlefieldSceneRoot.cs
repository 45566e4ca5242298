using Autofac;
using Thornvale.Battles.Outcome;
using Thornvale.Battles.Tutorial;
using Thornvale.Battles.Window.SpeedBattle;
using Thornvale.Battles.Window.Windows;

namespace Thornvale.Battles.Window;

/// <summary>Tells the panel layers who draws a battle, its windows and its result.</summary>
public sealed class BattlefieldSceneRoot : RootElementBase, ISceneInstaller
{
    [SceneField] GenericBattlefieldPanelPresenter2 _genericBattlefieldPanelPresenter2 = null!;
    [SceneField] SpeedBattlePanelPresenter _speedBattlePanelPresenter = null!;
    [SceneField] BattleResultPanelPresenter _battleResultPanelPresenter = null!;
    [SceneField] PvpBattleResultPanelPresenter _pvpBattleResultPanelPresenter = null!;
    [SceneField] BattleTutorialPanelPresenter _battleTutorialPanelPresenter = null!;
    [SceneField] QueueWindowPresenter _queueWindowPresenter = null!;
    [SceneField] ColorAffinityWindowPresenter _colorAffinityWindowPresenter = null!;
    [SceneField] TitanRageInfoWindowPresenter _titanRageInfoWindowPresenter = null!;
    [SceneField] ResumeAfterDefeatWindowPresenter _resumeAfterDefeatWindowPresenter = null!;
    [SceneField] GameplaySettingsWindowPresenter _gameplaySettingsWindowPresenter = null!;
    [SceneField] BattleCreatureWindowPresenter _battleCreatureWindowPresenter = null!;
    [Inject] ExclusivePanelManager _fullScreenPanels = null!;
    [Inject] WindowStack _windowStack = null!;

    public void Install(ContainerBuilder services) => services.Instance(_genericBattlefieldPanelPresenter2.Object, "BattlefieldRoot");

    public override Task Load()
    {
        var (panels, windows) = (_fullScreenPanels.PresenterMap, _windowStack.PresenterMap);
        DisposeOnUnload(panels.Register<GenericBattlefieldPanel>(_genericBattlefieldPanelPresenter2));
        DisposeOnUnload(panels.Register<BattleTutorialPanel>(_battleTutorialPanelPresenter));
        DisposeOnUnload(windows.Register<QueueWindow2>(_queueWindowPresenter));
        DisposeOnUnload(windows.Register<ColorAffinityWindow2>(_colorAffinityWindowPresenter));
        DisposeOnUnload(windows.Register<TitanRageInfoWindow>(_titanRageInfoWindowPresenter));
        DisposeOnUnload(windows.Register<ResumeAfterDefeatWindow>(_resumeAfterDefeatWindowPresenter));
        DisposeOnUnload(windows.Register<CreatureWindow>(_battleCreatureWindowPresenter, window => window.IsBattle));
        DisposeOnUnload(windows.Register<GameplaySettingsWindow>(_gameplaySettingsWindowPresenter));
        DisposeOnUnload(panels.Register<BattleResultPanel>(_battleResultPanelPresenter));
        DisposeOnUnload(panels.Register<PvpBattleResultPanel>(_pvpBattleResultPanelPresenter));
        DisposeOnUnload(panels.Register<SpeedBattlePanel>(_speedBattlePanelPresenter));
        return Task.CompletedTask;
    }
}
