using Thornvale.Battles.Modes.Hex;
using Thornvale.Battles.MultiBattle;
using Thornvale.Battles.Summary;
using Thornvale.Battles.Tutorial;
using Thornvale.Battles.Window;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Contracts.Onboarding;

namespace Thornvale.Battles.Modes.Lessons;

/// <summary>The first battles of the campaign, each of which teaches something.</summary>
public sealed class TutorialHexBattleMode(BattleModeServices services, HexBattleServices hex, BattleLessonServices lessons, PlayerBattleSettingsService settings,
    ITutorialManager tutorialManager) : HexBattleMode(ApplicationFeatures.TUTORIAL_HEX_BATTLE, BattleType.HEX_MAP, services, hex)
{
    protected override Currency[] TeamCurrencies => [];
    protected override Currency[] SummaryCurrencies => [CurrencyType.COIN, CurrencyType.GOLD, CurrencyType.DEFAULT_ENERGY];

    protected override BattleRun? Prepare(object? parameters)
    {
        if (parameters is not TutorialHexBattleParameters place) return null;
        var run = base.Prepare(new HexBattleParameters
        {
            HexMapId = place.HexMapId, HexTileName = place.HexTileName, MapDifficulty = place.MapDifficulty, FirstGame = true, Stars = -1,
        })!;
        run.Lesson = run.Config.BattleKey.Id switch
        {
            "battle01.1" => new(1, () => new FirstHexBattle(lessons)) { ShowsTeam = true, BeforeBattle = "prepare_to_battle", AfterVictory = "first_battle_rewards_2" },
            "battle01.2" => new(2, () => new SecondHexBattle(lessons)) { ShowsTeam = true, BeforeBattle = lessons.OfFirstHero("prepare_to_battle_2") },
            "battle01.3" => new(3, () => new ThirdHexBattle(lessons)) { ShowsTeam = true },
            "battle01.4" => new(4, () => new FourthHexBattle(lessons, settings.GetAutoplay(BattleType.HEX_MAP, run.HexMapId))),
            _ => null,
        };
        return run;
    }

    protected override BaseInBattleOnboarding? CreateScript(BattleRun run) => run.Lesson?.CreateScript();
    public override RepeatedBattles? RepeatedBattles => null;
    protected override object CreateSummary(BattleRun run, BattleResults results) => new BattleSummaryPanel(this, run, results, Services.Summary);

    /// <summary>It costs nothing.</summary>
    protected override Task<bool> MayStart(BattleRun run, int battles) => Task.FromResult(true);

    protected override Task Enter(BattleRun run)
    {
        if (Stage == BattleStage.TEAM_SELECTION) lessons.Analytics.Send("PrepareToFight");
        if (Stage == BattleStage.BATTLE_SUMMARY && run is { Lesson: { } lesson, Results.Result: BattleStatus.WON })
            lessons.Analytics.Send($"Battle_{lesson.Number}_Summary");
        return base.Enter(run);
    }

    /// <summary>With a victory the lesson is over, and the next one begins on the map.</summary>
    public override Task Continue()
    {
        if (Run?.Results?.Result == BattleStatus.WON) tutorialManager.ActiveOnboarding?.Finish();
        tutorialManager.UpdateActiveOnboarding();
        return base.Continue();
    }
}
