using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.Config;

namespace Thornvale.Battles.Window.SpeedBattle;

/// <summary>What a battle mode hands to the panel.</summary>
public sealed record SpeedBattlePanelParameters(ISpeedBattleSession SpeedBattleSession, ISpeedBattlePanelMediator PanelMediator);

/// <summary>Runs a series of battles that are not shown, and tells how each of them goes.</summary>
public sealed class SpeedBattlePanel(SpeedBattlePanelParameters parameters, GameConfig config, MainLoop loop, IMultiBattleService? multiBattleService = null)
    : SelectableModelBase
{
    readonly ISpeedBattleSession _speedBattleSession = parameters.SpeedBattleSession;
    readonly ISpeedBattlePanelMediator _panelMediator = parameters.PanelMediator;
    bool _finished;

    public event Action? OnChanged;

    public IReadOnlyList<SpeedBattleState> Battles => _speedBattleSession.GetSessionsState();
    public SpeedBattleState? CurrentBattle => Battles.FirstOrDefault(battle => battle.Status == SpeedBattleStatus.RUNNING);
    public bool IsSessionCompleted => _speedBattleSession.IsCompleted;
    public bool IsStoppingBattle => _speedBattleSession is { IsStoppingBattle: true, IsCompleted: false };
    public bool CanAbortSession => _speedBattleSession is { IsCompleted: false, IsAborting: false };

    public override void Selected()
    {
        base.Selected();
        _finished = false;
        _speedBattleSession.OnBattleStageChanged += Refresh;
        Start(CancelOnDeselect()).Forget();
    }

    public override void Deselected()
    {
        _speedBattleSession.OnBattleStageChanged -= Refresh;
        base.Deselected();
    }

    /// <summary>The panel is seen before the first battle takes the time of a frame.</summary>
    async Task Start(CancellationToken cancel)
    {
        await loop.NextFrame(cancel);
        if (IsSessionCompleted) Refresh();
        else _speedBattleSession.StartSessions();
    }

    void Refresh()
    {
        OnChanged?.Invoke();
        if (!IsSessionCompleted || _finished) return;
        _finished = true;
        OnSessionFinished().Forget();
    }

    async Task OnSessionFinished()
    {
        if (multiBattleService is { IsActive: true } && await multiBattleService.ShowSummary(offerStatistics: true)) OpenBattleStats(0);
        else _panelMediator.Continue();
    }

    public void AbortSession()
    {
        _speedBattleSession.AbortSession();
        Refresh();
    }

    public void AbortBattle()
    {
        _speedBattleSession.AbortBattle();
        Refresh();
    }

    /// <summary>The running battle takes so long that the player may want to stop it alone.</summary>
    public bool IsBattleDraggingOn(long serverTime) =>
        !IsSessionCompleted && _speedBattleSession.TryGetCurrentRunningBattleStartTimestamp(out var start) &&
            start + config.MultibattleConfig.SpeedTicketAbortDelay < serverTime;

    public void OpenBattleStats(int battleIndex) => _panelMediator.ShowBattleStats(battleIndex);
}
