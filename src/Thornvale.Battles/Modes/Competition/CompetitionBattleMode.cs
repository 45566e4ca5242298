using Thornvale.Client.Contracts.Battles;

namespace Thornvale.Battles.Modes.Competition;

/// <summary>Players compete for the most damage in one battle, as often as they like. A link leads there.</summary>
public sealed class CompetitionBattleMode(BattleModeServices services, StartCompetitionBattleMessage start, FinishCompetitionBattleMessage finish,
    GetBattleSpecialRulesMessage specialRules, ApplicationFeaturesMap features)
    : BattleMode(ApplicationFeatures.COMPETITION_BATTLE, BattleType.COMPETITION, services)
{
    protected override BattleRun? Prepare(object? parameters)
    {
        if (parameters is not CompetitionBattleParameters competition) return null;
        var known = Services.Config.BattleActionsConfig.GetBattleActionConfig(competition.BattleConfigId, Difficulty.NORMAL);
        if (known is not { BattleType: BattleType.COMPETITION } config)
        {
            Services.Log.Warn($"There is no competition {competition.BattleConfigId}");
            Quit();
            return null;
        }
        return new(config) { Title = $"competition.{config.BattleKey.Id}.name", Team = ChooseTeam(config.EventHeroes) };
    }

    /// <summary>Where nobody of the last team counts, the strongest of those who do take the first places.</summary>
    Team ChooseTeam(List<string> counting)
    {
        var (team, heroes) = (Services.Teams.GetTeam(BattleType).Clone(), Services.Gamestate.HeroCollection);
        if (heroes.GetCreaturesWithIds(team.Heroes).Any(hero => counting.Contains(hero.CreatureConfigId))) return team;
        var leader = team.GetLeaderHero();
        var chosen = counting.Select(StrongestOf).OfType<int>();
        team.Heroes = [.. chosen.Concat(team.Heroes.OrderBy(hero => hero < 0)).Take(Team.HERO_SLOTS)];
        team.LeaderSlot = Math.Max(0, Array.IndexOf(team.Heroes, leader));
        return team;

        int? StrongestOf(string name) =>
            heroes.GetCreaturesByConfigId(name).Where(hero => !hero.LockedBy.Contains(CapturingFeature.TRAINING_ARENA)).MaxBy(hero => hero.Power)?.Id;
    }

    public override Task ShowRules() =>
        Services.WindowStack.Push(new BattleRulesWindow(Services.WindowStack, specialRules, Services.Config, Run!.Config.BattleKey, turnsForMaxStars: 0));

    protected override void Report(GamePreparationEvents.PrepareToFightClick click) { }

    protected override BattleFight CreateFight(BattleRun run) => new CompetitionFight(run, Services, start, finish);

    /// <summary>Whatever the end, the damage counts.</summary>
    protected override object? CreateResultPanel(BattleResults results) => null;

    /// <summary>Perhaps with another team.</summary>
    public override Task Retry()
    {
        Report(GamePreparationEvents.VictoryScreenClick.REPLAY);
        return ChangeStage(BattleStage.TEAM_SELECTION);
    }

    /// <summary>To the other events, where there are any.</summary>
    public override Task Continue()
    {
        if (!features.FeaturesMap.ContainsKey(ApplicationFeatures.EVENTS)) return base.Continue();
        Report(GamePreparationEvents.VictoryScreenClick.PROCEED);
        Leave();
        return Services.Navigation.MoveTo(ApplicationFeatures.EVENTS);
    }
}
