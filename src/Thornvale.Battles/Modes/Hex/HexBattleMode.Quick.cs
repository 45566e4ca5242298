using Thornvale.Battles.Window.SpeedBattle;

namespace Thornvale.Battles.Modes.Hex;

/// <summary>Battles that the player doesn't watch.</summary>
public abstract partial class HexBattleMode : ISpeedBattleRunner
{
    /// <summary>Battles that the player can't see don't follow each other. What is celebrated before a summary only interrupts them.</summary>
    public override Task TearDown()
    {
        if (!CanNavigateAnywhere || Run is { Results.AlreadySeen: true }) Repetition.Reset();
        if (!CanNavigateAnywhere) Run!.Series?.AbortSession();
        return base.TearDown();
    }

    protected override Task Enter(BattleRun run)
    {
        if (Stage is BattleStage.TEAM_SELECTION or BattleStage.MULTIBATTLE_SELECTION or BattleStage.BATTLE_SUMMARY) run.IsQuick &= QuickBattles.CanUse(run);
        if (Stage is BattleStage.TEAM_SELECTION or BattleStage.ERROR) Repetition.Reset();
        return Stage switch
        {
            BattleStage.SPEED_BATTLES => FightQuickly(run),
            BattleStage.MULTIBATTLE_SELECTION => FullScreen(run.Editor ??= hex.CreateRunSettings(this, run), TeamCurrencies),
            _ => base.Enter(run),
        };
    }

    Task FightQuickly(BattleRun run)
    {
        Services.SideBar.Block(this);
        if (run.Series == null)
        {
            run.Series = hex.CreateSeries(this, Repetition.IsActive ? Repetition.MaxBattles : 1);
            hex.Reports.SendStartSpeedBattle(run.Series);
        }
        return FullScreen(hex.CreateSeriesPanel(run.Series));
    }

    async Task<Result<BattleInProgress>> ISpeedBattleRunner.StartBattle()
    {
        var run = Run!;
        run.ClearResults();
        var fight = run.Fight = CreateFight(run);
        var started = await fight.Load();
        if (started.Success) fight.Begin();
        else run.Error = started.Error;
        return started;
    }

    async Task<Result<BattleResults>> ISpeedBattleRunner.FinishBattle(BattleInProgress battle, BattleStatus result)
    {
        var run = Run!;
        var finished = await run.Fight!.Finish(result, int.MaxValue, battle.Battlefield.TurnIndex);
        if (!finished.Success) run.Error = finished.Error;
        else if (Repetition.IsFinished || Repetition.IsActive && !run.Series!.IsAborting && !await hex.RepeatedBattles.FindEnergy(run.Cost))
            run.Series!.AbortSession();
        return finished;
    }

    void ISpeedBattleRunner.Continue()
    {
        hex.Reports.SendEndSpeedBattle(Run!.Series!);
        if (Repetition.IsActive && Run.Statistics.Count > 0) PrepareNextRun(Run).Forget();
        else ChangeStage(Run.Results != null ? BattleStage.BATTLE_SUMMARY : BattleStage.ERROR).Forget();
    }

    void ISpeedBattleRunner.ShowBattleStats(int battleIndex)
    {
        Run!.ShownBattle = battleIndex;
        PushStage(BattleStage.BATTLE_STATS).Forget();
    }
}
