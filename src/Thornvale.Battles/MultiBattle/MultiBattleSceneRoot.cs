using Thornvale.Client.Ui.Framework;

namespace Thornvale.Battles.MultiBattle;

/// <summary>The screens around a run of battles.</summary>
public sealed class MultiBattleSceneRoot : RootElementBase
{
    [SceneField] MultiBattleSettingsPresenter _settings = null!;
    [SceneField] MultiBattleAdvancedAutoSellSettingsWindowPresenter _autoSell = null!;
    [SceneField] MBSummaryWindowPresenter _summary = null!;
    [Inject] ExclusivePanelManager _panels = null!;
    [Inject] WindowStack _windows = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<MultiBattleSettings>(_settings));
        DisposeOnUnload(_windows.PresenterMap.Register<MultiBattleAdvancedAutoSellSettingsWindow>(_autoSell));
        DisposeOnUnload(_windows.PresenterMap.Register<MBSummaryWindow>(_summary));
        return Task.CompletedTask;
    }
}
