using Thornvale.Client.Services.Battles;

namespace Thornvale.Battles.Modes.Hex;

/// <summary>The same battle again and again.</summary>
public abstract partial class HexBattleMode
{
    MultiBattleService Repetition => hex.RepeatedBattles.Run;

    public async Task StartRun(MultiBattleOptions options)
    {
        var run = Run!;
        if (!CanStartBattle(run.Team) || !await IsFree(run.Team) || !await MayStart(run, options.MaxBattles) || run != Run) return;
        run.LastRun = options;
        Repetition.Activate(run.Config, run.Team, options);
        hex.Reports.SendStartMultiBattle(options, run.IsQuick);
        Services.BackButtonManager.ResetCurrentFeature();
        await Begin(run);
    }

    public Task StartNextBattle()
    {
        Run!.ClearResults();
        return ChangeStage(BattleStage.LOAD_BATTLE);
    }

    /// <summary>The player finds what he has chosen, and behind it his team.</summary>
    Task PrepareNextRun(BattleRun run)
    {
        Repetition.Reset();
        run.ClearBattle();
        Services.BackButtonManager.SetActiveFeature(Feature, new BattleInProgressParameters(BattleStage.TEAM_SELECTION, run), protectedParameters: true);
        return PushStage(BattleStage.MULTIBATTLE_SELECTION);
    }

    protected override NotificationType[] SummaryNews => [NotificationType.CRM_PROMOTION];

    /// <summary>They wait for the end of a run.</summary>
    public override void WelcomeNews()
    {
        if (Repetition.IsActive) Services.SideBar.Block(this);
        else base.WelcomeNews();
    }

    /// <summary>Nobody is asked to look at each result of a run.</summary>
    protected override object? CreateResultPanel(BattleResults results) => Repetition.IsActive ? null : base.CreateResultPanel(results);
}
