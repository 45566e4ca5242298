namespace Thornvale.Battles.Modes.Competition;

/// <summary>A battle for the most damage.</summary>
public sealed class CompetitionFight(BattleRun run, BattleModeServices services, StartCompetitionBattleMessage start, FinishCompetitionBattleMessage finish)
    : BattleFight(run, services)
{
    protected override async Task<Result<BattleInProgress>> Start()
    {
        var started = await start.SendAsync(new StartCompetitionBattleMessage.Request().With(Run.Config.BattleKey, Run.Team));
        if (!started.Success) return started;
        var parameters = Services.Parameters.CreateCompetitionBattle(Run.Config);
        return new(await Services.Loader.Load(Run, started.Response, parameters, new() { DisplayDamageCounter = true }));
    }

    protected override async Task<Result<BattleResults>> Report(BattleInProgress battle, BattleStatus result, int seconds, int turns)
    {
        var request = new FinishCompetitionBattleMessage.Request
        {
            BattleResult = result,
            SurvivedHeroes = BattleStatsHelper.GetSurvivedHeroes(battle.Battlefield.Stats),
            MatchedTilesByCreatureId = BattleStatsHelper.GetMatchedTilesByCreatureId(battle.Battlefield.Stats),
        }.Report(battle.BattleGuid, battle.Battlefield.Stats);
        var finished = await finish.SendAsync(request);
        if (!finished.Success) return finished;
        return new(new BattleResults(battle.BattleGuid, result)
        {
            TurnCount = turns,
            Prizes = finished.Response.Prizes,
            EventDamage = CompetitionDamage.Count(battle.Battlefield, Run.Config),
            HeroTeamFightData = request.CreaturesFightData.ToBattleSummaryFightData(hero => hero >= 0),
        });
    }

    protected override void Begins(BattleInProgress battle)
    {
        var boss = Run.Config.Waves[0].Enemies[0];
        Services.Analytics.Send(Services.Analytics.DeepLinkEvents.StartBattleEvent(
            boss.CreatureConfigId, boss.Ascension, boss.Level, battle.BattleGuid, Run.Config.BattleKey.Id,
            HeroTeamInfoHelper.GetHeroTeamLevelMap(Run.Team.Heroes, Services.Gamestate.HeroCollection),
            Run.Team.Boosters.GetBoosterDict(Services.Config.BoostersConfig, Services.Gamestate.GameItems)));
    }

    protected override void Ended(BattleInProgress battle, BattleResults results)
    {
        var (boss, stats) = (Run.Config.Waves[0].Enemies[0], battle.Battlefield.Stats);
        Services.Analytics.Send(Services.Analytics.DeepLinkEvents.EndBattleEvent(boss.CreatureConfigId, boss.Ascension, boss.Level, battle.BattleGuid,
            results.EventDamage ?? 0, stats.Autoplay, Run.Config.BattleKey.Id, stats.TurnsCount));
    }
}
