using Thornvale.Battles.Window.SpeedBattle;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Shared;

namespace Thornvale.Battles.Modes.Hex;

/// <summary>Battles that the player doesn't watch.</summary>
public abstract partial class HexBattleMode : ISpeedBattleRunner
{
    IDisposable? _stay;
    SpeedBattleSession? _series;

    protected override Task Enter(BattleRun run)
    {
        _stay?.Dispose();
        _stay = null;
        if (Stage is BattleStage.TEAM_SELECTION or BattleStage.BATTLE_SUMMARY) run.IsQuick &= hex.QuickBattles.CanUse(run);
        return Stage == BattleStage.SPEED_BATTLES ? FightQuickly() : base.Enter(run);
    }

    Task FightQuickly()
    {
        Services.SideBar?.Block(this);
        _stay = Services.Navigation.BlockGoBack();
        _series = hex.CreateSeries(this, 1);
        hex.Reports.SendStartSpeedBattle(_series);
        return FullScreen(hex.CreateSeriesPanel(_series));
    }

    async Task<Result<BattleInProgress>> ISpeedBattleRunner.StartBattle()
    {
        var run = Run!;
        var started = await LoadBattle(run);
        if (!started.Success) run.Error = started.Error;
        else BattleBegins(run, run.Battle = started.Data!);
        return started;
    }

    async Task<Result<BattleResults>> ISpeedBattleRunner.FinishBattle(BattleInProgress battle, BattleStatus result)
    {
        var run = Run!;
        var finished = await Finish(run, battle, result, int.MaxValue, battle.Battlefield.TurnIndex);
        if (!finished.Success) run.Error = finished.Error;
        else Keep(run, battle, finished.Data!);
        return finished;
    }

    void ISpeedBattleRunner.Continue()
    {
        hex.Reports.SendEndSpeedBattle(_series!);
        ChangeStage(Run!.Results != null ? BattleStage.BATTLE_SUMMARY : BattleStage.ERROR).Forget();
    }

    /// <summary>The summary comes before anybody could ask for it here.</summary>
    void ISpeedBattleRunner.ShowBattleStats(int battleIndex) { }
}
