namespace Thornvale.Battles.MultiBattle;

/// <summary>Tells during a battle that it is one of a run, and ends the run if the player wants that.</summary>
public sealed class MultiBattleIndicator(RepeatedBattles battles, AnalyticsManager analytics, Action endAutoPlay) : SelectableModelBase
{
    bool _asks;

    public event Action? Changed;

    public int CurrentBattle => battles.Run.CurrentBattle;
    public int MaxBattles => battles.Run.MaxBattles;
    public bool Visible => battles.Run.IsActive;

    public async Task FinishMultiBattleActionAsync()
    {
        if (!Visible || _asks) return;
        _asks = true;
        try
        {
            if (!await battles.AskToEnd("multibattle_battle.end_confirm.message", CancelOnDeselect())) return;
        }
        finally
        {
            _asks = false;
        }
        battles.Run.Reset();
        endAutoPlay();
        Changed?.Invoke();
        analytics.Send(analytics.GameEvents.AbortMultiBattle(GameEvents.MultiBattleSource.battle));
        await battles.ShowSummary(offerStatistics: false);
    }
}
