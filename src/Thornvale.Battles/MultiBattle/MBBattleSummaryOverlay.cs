using Thornvale.Battles.Modes.Hex;
using Thornvale.Client.Contracts.Chat;

namespace Thornvale.Battles.MultiBattle;

/// <summary>Lies over the summary of a battle that is one of a run: a moment to look, and on it goes.</summary>
public sealed class MBBattleSummaryOverlay(HexBattleMode mode, RepeatedBattles battles, IServerClock clock, MainLoop loop,
    BackButtonManager backButtonManager, WindowStack windowStack, AnalyticsManager analytics, IChatOverlay? chat = null) : SelectableModelBase, IChanges
{
    const double Glance = .1;

    CancellationTokenSource? _countdown;
    long _secondsLeft = 5;

    public event Action? OnChange;

    public bool IsVisible => battles.Run.IsActive;
    public int FinishedBattles => battles.Run.FinishedBattles;
    public int MaxBattles => battles.Run.MaxBattles;

    /// <summary>The player is asked whether he has had enough.</summary>
    public bool Paused { get; private set; }

    /// <summary>In server time.</summary>
    public long NextBattleTimestamp { get; private set; }

    public override void Selected()
    {
        base.Selected();
        if (!IsVisible) return;
        DisposeOnDeselect(backButtonManager.RegisterHandler(TurnOffByBackKey, BackButtonPriority.FULLSCREEN_PANEL));
        PrepareNextBattle(CancelOnDeselect()).Forget();
    }

    async Task PrepareNextBattle(CancellationToken cancel)
    {
        using var countdown = _countdown = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        (Paused, NextBattleTimestamp) = (false, clock.CurrentServerTime + _secondsLeft);
        OnChange?.Invoke();
        try
        {
            await loop.Delay(Glance, countdown.Token);
            if (battles.Run.IsFinished || !await battles.FindEnergy(mode.Run!.Cost)) await Finish();
            else
            {
                // Whoever looks at a prize finishes that first.
                await loop.Until(() => NextBattleTimestamp < clock.CurrentServerTime && windowStack.TopModel == null, countdown.Token);
                await mode.StartNextBattle();
            }
        }
        catch (OperationCanceledException) { }
    }

    bool TurnOffByBackKey()
    {
        if (IsVisible) TurnOffMultiBattleAction().Forget();
        return IsVisible;
    }

    /// <summary>Time stands still while the player thinks about it.</summary>
    public async Task TurnOffMultiBattleAction()
    {
        if (Paused || !IsVisible) return;
        _countdown!.Cancel();
        (Paused, _secondsLeft) = (true, Math.Max(0, NextBattleTimestamp - clock.CurrentServerTime));
        OnChange?.Invoke();
        var cancel = CancelOnDeselect();
        var ends = await battles.AskToEnd("multibattle_summary_overlay.end_confirm.message", cancel);
        if (cancel.IsCancellationRequested) return;
        if (!ends) await PrepareNextBattle(cancel);
        else
        {
            analytics.Send(analytics.GameEvents.AbortMultiBattle(GameEvents.MultiBattleSource.after_battle));
            await Finish();
        }
    }

    async Task Finish()
    {
        var gone = CancelOnDeselect();
        battles.Run.Reset();
        OnChange?.Invoke();
        await loop.Until(() => chat is not { IsOpen: true }, gone); // nobody is interrupted in the middle of a word
        await battles.ShowSummary(offerStatistics: false);
        if (!gone.IsCancellationRequested) mode.WelcomeNews();
    }
}
