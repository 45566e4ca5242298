using Thornvale.Battles.Modes.Hex;
using Thornvale.Client.Services.Dragons;

namespace Thornvale.Battles.Modes.Event;

/// <summary>A battle of an event.</summary>
public sealed class EventFight(BattleRun run, BattleModeServices services, StartEventBattleMessage start, FinishEventBattleMessage finish,
    string eventId, DragonsService dragons) : BattleFight(run, services)
{
    protected override async Task<Result<BattleInProgress>> Start()
    {
        var request = new StartEventBattleMessage.Request { EventId = eventId, BattleType = BattleType.EVENT, LastUsedTeamId = Run.Team.IndexPerType };
        var started = await start.SendAsync(request.With(Run.Config.BattleKey, Run.Team));
        if (!started.Success) return started;
        return new(await Services.Loader.Load(Run, started.Response, Services.Parameters.CreateEventBattle(Run.Config), new()));
    }

    protected override async Task<Result<BattleResults>> Report(BattleInProgress battle, BattleStatus result, int seconds, int turns)
    {
        var request = new FinishEventBattleMessage.Request { EventId = eventId };
        var finished = await finish.SendAsync(request.Report(battle.BattleGuid, battle.Battlefield, result, seconds, turns));
        if (!finished.Success) return finished;
        var reply = finished.Response;
        Run.Stars = Math.Max(Run.Stars, reply.Stars);
        return new(new BattleResults(battle.BattleGuid, result)
        {
            SavedTime = reply.SavedTime, TurnCount = turns, Stars = reply.Stars, Prizes = reply.Prizes, HeroChanges = reply.HeroChanges,
        });
    }

    protected override void Begins(BattleInProgress battle) => Services.Analytics.Send(Services.Analytics.GameEvents.EventBattleStart(Run.Config.BattleKey.Id,
        HeroTeamInfoHelper.GetHeroTeamLevelMap2(Run.Team.Heroes, Services.Gamestate.HeroCollection), battle.BattleGuid,
        Run.Team.Boosters.GetBoosterDict(Services.Config.BoostersConfig, Services.Gamestate.GameItems),
        dragons.GetOwnedDragon(Run.Team.DragonId), eventId, multibattle: false));

    protected override void Ended(BattleInProgress battle, BattleResults results)
    {
        var (battlefield, stats) = (battle.Battlefield, battle.Battlefield.Stats);
        var outcome = HexBattleAnalyticsHelper.GetResult(results.Result, BattleStatsHelper.GetSurvivedHeroesCount(stats), battlefield.IsTurnExpired());
        var experience = results.HeroChanges.ConvertAll(change =>
            KeyValuePair.Create(Services.Gamestate.HeroCollection.GetItem(change.HeroId)?.CreatureConfigId ?? "", change.ExperienceGained));
        var prizes = results.Prizes.GroupBy(prize => prize.Name).ToDictionary(same => same.Key, same => same.Sum(prize => prize.Amount));
        Services.Analytics.Send(Services.Analytics.GameEvents.EventBattleEnd(Run.Config.BattleKey.Id, (int)outcome,
            BattleStatsHelper.GetCreaturesHealthData(battlefield.HeroTeam).Percents, battle.BattleGuid, stats,
            prizes, experience, results.Stars, multiBattle: false));
    }
}
