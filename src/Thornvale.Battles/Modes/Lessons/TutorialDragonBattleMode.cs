using Thornvale.Battles.Tutorial;
using Thornvale.Client.Contracts.Onboarding;

namespace Thornvale.Battles.Modes.Lessons;

/// <summary>The first battle of all. A greeting comes before it, and the game goes on behind it, whoever has won.</summary>
public sealed class TutorialDragonBattleMode(BattleModeServices services, BattleLessonServices lessons,
    StartTutorialBattleMessage start, FinishTutorialBattleMessage finish, LogoutPanel accounts, ITutorialManager tutorialManager)
    : BattleMode(ApplicationFeatures.TUTORIAL_BATTLE, BattleType.HEX_MAP, services)
{
    bool _isGreeted;

    protected override BattleStage FirstStage => BattleStage.LOAD_BATTLE;

    /// <summary>The server says who fights.</summary>
    protected override BattleRun Prepare(object? parameters)
    {
        _isGreeted = false;
        return new(new()) { Team = Team.Empty(Team.HERO_SLOTS, "", dragonId: 0) };
    }

    protected override BattleFight CreateFight(BattleRun run) => new DragonFight(run, Services, new TutorialDragonBattle(lessons), start, finish);

    protected override Task Enter(BattleRun run)
    {
        if (Stage != BattleStage.BATTLE || _isGreeted) return base.Enter(run);
        _isGreeted = true;
        return FullScreen(new BattleTutorialPanel(accounts, () => ChangeStage(BattleStage.BATTLE).Forget()));
    }

    /// <summary>The dragon is celebrated on the way to the next lesson.</summary>
    protected override Task AfterBattle(BattleRun run)
    {
        if (run.Results == null) return ChangeStage(BattleStage.ERROR);
        Leave();
        tutorialManager.UpdateActiveOnboarding(); // it hears of the end a moment later
        return Services.Navigation.ContinueWhenFree();
    }

    protected override object CreateTeamPanel(BattleRun run) => throw new NotSupportedException("These heroes are no player's");
    protected override object CreateSummary(BattleRun run, BattleResults results) => throw new NotSupportedException("Nothing is won here but a dragon");
}

sealed class DragonFight(BattleRun run, BattleModeServices services, TutorialDragonBattle lesson,
    StartTutorialBattleMessage start, FinishTutorialBattleMessage finish) : BattleFight(run, services, lesson)
{
    protected override string StartSequence => "dragon_tutorial";

    protected override async Task<Result<BattleInProgress>> Start()
    {
        var started = await start.SendAsync(new());
        if (!started.Success) return started;
        Run.Config = started.Response.BattleConfig!;
        var parameters = Services.Parameters.CreateTutorialBattle(Run.Config);
        return new(await Services.Loader.Load(Run, started.Response, parameters, new() { DisableSurrender = true }, lesson));
    }

    protected override async Task<Result<BattleResults>> Report(BattleInProgress battle, BattleStatus result, int seconds, int turns)
    {
        var finished = await finish.SendAsync(new());
        if (!finished.Success) return finished;
        return new(new BattleResults(battle.BattleGuid, result));
    }
}
