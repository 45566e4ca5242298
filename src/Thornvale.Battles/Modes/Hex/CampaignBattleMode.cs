using Thornvale.Battles.Tutorial;
using Thornvale.Battles.Window;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Battles.Modes.Hex;

/// <summary>The battles of the campaign.</summary>
public sealed class CampaignBattleMode(BattleModeServices services, HexBattleServices hex, BattleLessonServices lessons, PlayerBattleSettingsService settings,
    OnboardingService onboarding) : HexBattleMode(ApplicationFeatures.CAMPAIGN_BATTLE, BattleType.HEX_MAP, services, hex)
{
    const string Turns = "battle01.3", Potions = "battle01.4";

    /// <summary>Whoever is to learn about potions takes one along, if he has it.</summary>
    protected override BattleRun? Prepare(object? parameters)
    {
        var run = base.Prepare(parameters);
        if (run?.Config.BattleKey.Id == Potions && IsNew(run) && run.Team.Boosters.All(string.IsNullOrEmpty)) run.Team.Boosters[0] = "mana_potion";
        return run;
    }

    /// <summary>Two battles explain something to those who come there for the first time. Whoever leaves before the end hears it the next time.</summary>
    protected override BaseInBattleOnboarding? CreateScript(BattleRun run)
    {
        BaseInBattleOnboarding? script = !IsNew(run) ? null : run.Config.BattleKey.Id switch
        {
            Turns => new ThirdHexBattle(lessons),
            Potions => new FourthHexBattle(lessons, settings.GetAutoplay(BattleType, run.HexMapId)),
            _ => null,
        };
        script?.Taught += () => onboarding.HexOnboardingShown(run.Tile.Name).Forget();
        return script;
    }

    bool IsNew(BattleRun run) => run is { Stars: < 1, Difficulty: Difficulty.NORMAL }
        && !Services.Gamestate.OnBoardProgress.HexesTutorialShown.Contains(run.Tile.Name);

    /// <summary>The first victory that opens the next region leads on into it.</summary>
    public override Task Continue()
    {
        if (Run is not { Results: { Stars: > 0, SavedTime: 0 } } run || !run.Config.Tags.Contains(BattleHexTag.UnlockRegion) || !OpensNextRegion(run.Difficulty))
            return base.Continue();
        Report(GamePreparationEvents.VictoryScreenClick.PROCEED);
        Leave();
        return Services.Navigation.MoveTo(ApplicationFeatures.CUTSCENE,
            new Client.Contracts.Cutscenes.CutsceneParameters { CutsceneId = $"cutscene_{run.HexMapId}" });
    }

    /// <summary>A region waits for its first visit, and the one before it has had its own.</summary>
    bool OpensNextRegion(Difficulty difficulty)
    {
        var state = Services.Gamestate;
        IEnumerable<Region> known = difficulty switch
        {
            Difficulty.HARD => state.HardRegions,
            Difficulty.BRUTAL => state.BrutalRegions,
            Difficulty.INFERNO => state.InfernoRegions,
            _ => state.NormalRegions,
        };
        var regions = known.Where(region => region.Config != "tutorial").ToArray();
        return regions.Zip(regions.Skip(1)).Any(pair => pair.First is { Unlocked: true, Visited: true } && pair.Second is { Unlocked: true, Visited: false });
    }
}
