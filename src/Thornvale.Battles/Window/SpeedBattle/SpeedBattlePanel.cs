using Thornvale.Battles.MultiBattle;

namespace Thornvale.Battles.Window.SpeedBattle;

/// <summary>Runs a series of battles that are not shown, and tells how each of them goes.</summary>
public sealed class SpeedBattlePanel(SpeedBattleSession series, GameConfig config, MainLoop loop, RepeatedBattles battles, ApplicationNavigation navigation)
    : SelectableModelBase, IChanges
{
    bool _finished;
    IDisposable? _stay;

    public event Action? OnChange;

    public IReadOnlyList<SpeedBattleState> Battles => series.Battles;
    public SpeedBattleState? CurrentBattle => Battles.FirstOrDefault(battle => battle.Status == SpeedBattleStatus.RUNNING);
    public bool IsSessionCompleted => series.IsCompleted;
    public bool IsStoppingBattle => series is { IsStoppingBattle: true, IsCompleted: false };
    public bool CanAbortSession => series is { IsCompleted: false, IsAborting: false };

    public override void Selected()
    {
        base.Selected();
        _finished = false;
        _stay = navigation.BlockGoBack();
        series.OnBattleStageChanged += Refresh;
        Start(CancelOnDeselect()).Forget();
    }

    public override void Deselected()
    {
        series.OnBattleStageChanged -= Refresh;
        LetGo();
        base.Deselected();
    }

    /// <summary>Once the battles are over, the player may close what tells of them with the back key.</summary>
    void LetGo()
    {
        _stay?.Dispose();
        _stay = null;
    }

    /// <summary>The panel is seen before the first battle takes the time of a frame.</summary>
    async Task Start(CancellationToken cancel)
    {
        await loop.NextFrame(cancel);
        if (IsSessionCompleted) Refresh();
        else series.Start().Forget();
    }

    void Refresh()
    {
        OnChange?.Invoke();
        if (!IsSessionCompleted || _finished) return;
        _finished = true;
        LetGo();
        OnSessionFinished().Forget();
    }

    async Task OnSessionFinished()
    {
        var hasStatistics = Battles.Any(battle => battle.Status == SpeedBattleStatus.COMPLETED);
        if (battles.Run.IsActive && await battles.ShowSummary(hasStatistics)) OpenBattleStats(0);
        else series.Runner.Continue();
    }

    public void AbortSession()
    {
        series.AbortSession();
        Refresh();
    }

    public void AbortBattle()
    {
        series.AbortBattle();
        Refresh();
    }

    /// <summary>The running battle takes so long that the player may want to stop it alone.</summary>
    public bool IsBattleDraggingOn(long serverTime) =>
        CurrentBattle is { } battle && battle.StartTimestamp + config.MultibattleConfig.SpeedTicketAbortDelay < serverTime;

    public void OpenBattleStats(int battleIndex) => series.Runner.ShowBattleStats(battleIndex);
}
