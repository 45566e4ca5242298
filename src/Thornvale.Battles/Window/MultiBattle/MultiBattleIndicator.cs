using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Battles.Window.MultiBattle;

/// <summary>Tells during a battle that it is one of a run, and ends the run if the player wants that.</summary>
public sealed class MultiBattleIndicator(IMultiBattleService? multiBattleService, WindowStack windowStack, AnalyticsManager analytics, Action endAutoPlay)
    : SelectableModelBase
{
    ConfirmWindow2? _visibleWindow;

    public event Action? Changed;

    public int CurrentBattle => multiBattleService?.CurrentBattle ?? 0;
    public int MaxBattles => multiBattleService?.MaxBattles ?? 0;
    public bool Visible => multiBattleService?.IsActive == true;

    public override void Deselected()
    {
        if (_visibleWindow is { } question) windowStack.PopWithResult(question, ConfirmWindow2.ActionType.DEFAULT_CLOSE).Forget();
        base.Deselected();
    }

    public async Task FinishMultiBattleActionAsync()
    {
        if (!Visible || _visibleWindow != null) return;
        _visibleWindow = ConfirmWindow2.Create(windowStack, "multibattle_battle.end_confirm.title", "multibattle_battle.end_confirm.message",
            ButtonConfigHelper.EmptyCancel("multibattle_battle.end_confirm.cancel"), ButtonConfigHelper.Default("multibattle_battle.end_confirm.confirm"));
        try
        {
            if (await windowStack.PushForResult<ConfirmWindow2.ActionType>(_visibleWindow) != ConfirmWindow2.ActionType.OPTION_2) return;
        }
        finally
        {
            _visibleWindow = null;
        }
        multiBattleService!.Reset();
        endAutoPlay();
        Changed?.Invoke();
        analytics.Send(analytics.GameEvents.AbortMultiBattle(GameEvents.MultiBattleSource.battle));
        await multiBattleService.ShowSummary(offerStatistics: false);
    }
}
