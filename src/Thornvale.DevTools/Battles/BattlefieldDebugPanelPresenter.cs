namespace Thornvale.DevTools;

/// <summary>A button for each tool, in the corner that battles leave free.</summary>
public sealed class BattlefieldDebugPanelPresenter : PanelBase<BattlefieldDebugPanel>
{
    [SceneField] BattleInputDebugPanel _inputDebug = null!;
    [SceneField] DebugCell _gameplayDebugPanelButton = null!, _battleLogButton = null!, _debugTargetScoreButton = null!;
    [SceneField] GameplayDebugPanel2 _gameplayDebugPanel = null!;
    [SceneField] BattleLoggerPanel _battleLoggerPanel = null!;
    [SceneField] DebugTargetScoreOverlayPresenter2 _debugTargetScoreOverlay = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.GameInput, _inputDebug);
        RegisterPresenter(model => model, _gameplayDebugPanel);
        RegisterPresenter(model => model.Logger, _battleLoggerPanel);
        RegisterPresenter(model => model, _debugTargetScoreOverlay);
        _gameplayDebugPanelButton.Subscribe(() => Toggle(_gameplayDebugPanel, under: _battleLoggerPanel));
        _battleLogButton.Subscribe(() => Toggle(_battleLoggerPanel, under: _gameplayDebugPanel));
        _debugTargetScoreButton.Subscribe(() => Toggle(_debugTargetScoreOverlay));
    }

    /// <param name="under">Another tool that has the same place.</param>
    static void Toggle(IPresenter tool, IPresenter? under = null)
    {
        under?.Visible = false;
        tool.Visible = !tool.Visible;
    }

    protected override void BindModel() => DisposeOnUnbind(Model.Listen());
    protected override void UnbindModel() => _gameplayDebugPanel.Visible = _battleLoggerPanel.Visible = _debugTargetScoreOverlay.Visible = false;
}
