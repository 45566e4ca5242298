using Thornvale.Battles.Summary;
using Thornvale.Battles.Teams;
using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared;

namespace Thornvale.Battles.Modes.Competition;

/// <summary>Players compete for the most damage in one battle, as often as they like. A link leads there.</summary>
public sealed class CompetitionBattleMode(BattleModeServices services, StartCompetitionBattleMessage start, FinishCompetitionBattleMessage finish,
    GetBattleSpecialRulesMessage specialRules, ApplicationFeaturesMap features) : BattleMode(ApplicationFeatures.COMPETITION_BATTLE, BattleType.COMPETITION, services)
{
    protected override BattleRun? Prepare(object? parameters)
    {
        if (parameters is not CompetitionBattleParameters competition) return null;
        if (Services.Config.BattleActionsConfig.GetBattleActionConfig(competition.BattleConfigId, Difficulty.NORMAL) is not { BattleType: BattleType.COMPETITION } config)
        {
            Services.Log.Warn($"There is no competition {competition.BattleConfigId}");
            Quit();
            return null;
        }
        return new(config) { Title = $"competition.{config.BattleKey.Id}.name", Team = Services.Teams.GetTeam(BattleType).Clone() };
    }

    protected override object CreateTeamPanel(BattleRun run) => new TeamPanel(this, run, Services.Editors, Services.Sounds);
    protected override object CreateSummary(BattleRun run, BattleResults results) => new BattleSummaryPanel(this, run, results, Services.Summary);

    public override Task ShowRules() => Services.WindowStack.Push(new BattleRulesWindow(Services.WindowStack, specialRules, Services.Config, Run!.Config.BattleKey, turnsForMaxStars: 0));

    protected override async Task<Result<BattleInProgress>> LoadBattle(BattleRun run)
    {
        var started = await start.SendAsync(new()
        {
            BattleConfigId = run.Config.BattleKey.Id,
            Difficulty = run.Difficulty,
            BoostersIds = [.. run.Team.Boosters.Where(booster => !string.IsNullOrEmpty(booster))],
            Heroes = [.. run.Team.GetNonEmptyHeroesIds()],
            DragonId = run.Team.DragonId,
            LeaderSlot = run.Team.GetLeaderHero(),
        });
        return started.Success
            ? new(await Services.Loader.Load(run, started.Response, Services.Parameters.CreateCompetitionBattle(run.Config), new() { DisplayDamageCounter = true }))
            : new(new ErrorData(started));
    }

    protected override async Task<Result<BattleResults>> Finish(BattleRun run, BattleInProgress battle, BattleStatus result, int seconds, int turns)
    {
        var request = new FinishCompetitionBattleMessage.Request
        {
            BattleResult = result,
            SurvivedHeroes = BattleStatsHelper.GetSurvivedHeroes(battle.Battlefield.Stats),
            MatchedTilesByCreatureId = BattleStatsHelper.GetMatchedTilesByCreatureId(battle.Battlefield.Stats),
        }.Report(battle.BattleGuid, battle.Battlefield.Stats);
        var finished = await finish.SendAsync(request);
        return finished.Success
            ? new(new BattleResults(battle.BattleGuid, result)
            {
                TurnCount = turns,
                Prizes = finished.Response.Prizes,
                EventDamage = CompetitionDamage.Count(battle.Battlefield, run.Config),
                HeroTeamFightData = request.CreaturesFightData.ToBattleSummaryFightData(Services.Gamestate.HeroCollection.ContainsKey),
            })
            : new(new ErrorData(finished));
    }

    /// <summary>Whatever the end, the damage counts.</summary>
    protected override bool ShowsResult => false;

    protected override void BattleBegins(BattleRun run, BattleInProgress battle)
    {
        var boss = run.Config.Waves[0].Enemies[0];
        Services.Analytics.Send(Services.Analytics.DeepLinkEvents.StartBattleEvent(boss.CreatureConfigId, boss.Ascension, boss.Level, battle.BattleGuid, run.Config.BattleKey.Id,
            HeroTeamInfoHelper.GetHeroTeamLevelMap(run.Team.Heroes, Services.Gamestate.HeroCollection),
            run.Team.Boosters.GetBoosterDict(Services.Config.BoostersConfig, Services.Gamestate.GameItems)));
    }

    protected override void BattleEnded(BattleRun run, BattleInProgress battle, BattleResults results)
    {
        var (boss, stats) = (run.Config.Waves[0].Enemies[0], battle.Battlefield.Stats);
        Services.Analytics.Send(Services.Analytics.DeepLinkEvents.EndBattleEvent(boss.CreatureConfigId, boss.Ascension, boss.Level, battle.BattleGuid, results.EventDamage ?? 0, stats.Autoplay,
            run.Config.BattleKey.Id, stats.TurnsCount));
    }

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
