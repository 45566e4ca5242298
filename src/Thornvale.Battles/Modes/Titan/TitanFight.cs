using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Guilds;

namespace Thornvale.Battles.Modes.Titan;

/// <summary>The player's heroes against the titan, until they fall or it goes.</summary>
public sealed class TitanFight(BattleRun run, BattleModeServices services, GuildsService guilds, DragonsService dragons,
    StartBattleMessage start, FinishBattleMessage finish) : BattleFight(run, services)
{
    protected override async Task<Result<BattleInProgress>> Start()
    {
        PanelSettings.Value.Music = BattlefieldMusic.RAID_BOSS;
        var started = await start.SendAsync(new StartBattleMessage.Request { BattleType = BattleType.TITAN, Difficulty = Difficulty.NORMAL }.With(Run.Team));
        if (!started.Success) return started;
        return new(await Services.Loader.Load(Run, started.Response, Services.Parameters.CreateTitanBattle(Run.Config),
            new() { DisplayDamageCounter = true, ShowRaidBossBreakWidget = true, TimeLimit = new(guilds.GetRaidBossPlayableBreakEndTimestamp()) }));
    }

    protected override async Task<Result<BattleResults>> Report(BattleInProgress battle, BattleStatus result, int seconds, int turns)
    {
        var request = new FinishBattleMessage.Request
        {
            MatchedTilesByCreatureId = BattleStatsHelper.GetMatchedTilesByCreatureId(battle.Battlefield.Stats),
            Difficulty = Difficulty.NORMAL,
        }.Report(battle.BattleGuid, battle.Battlefield, result, seconds, turns);
        var finished = await finish.SendAsync(request);
        if (!finished.Success) return finished;
        return new(new BattleResults(battle.BattleGuid, result)
        {
            TurnCount = turns,
            Prizes = finished.Response.Prizes,
            ScoreRejected = finished.Response.ScoreRejected,
            EventDamage = request.DamageReceived.Values.Sum(damage => (long)damage),
            HeroTeamFightData = request.CreaturesFightData.ToBattleSummaryFightData(hero => hero >= 0),
        });
    }

    protected override void Begins(BattleInProgress battle)
    {
        var titan = Run.LastWave[0];
        Services.Analytics.Send(Services.Analytics.GameEvents.TitanStartFight(titan.CreatureConfigId, titan.GetLevelToDisplay(), titan.Ascension, battle.BattleGuid,
            HeroTeamInfoHelper.GetHeroTeamLevelMap2(Run.Team.Heroes, Services.Gamestate.HeroCollection), dragons.GetOwnedDragon(Run.Team.DragonId),
            Run.Team.Boosters.GetBoosterDict(Services.Config.BoostersConfig, Services.Gamestate.GameItems),
            Overkill(battle)));
    }

    protected override void Ended(BattleInProgress battle, BattleResults results)
    {
        var (titan, stats) = (Run.LastWave[0], battle.Battlefield.Stats);
        Services.Analytics.Send(Services.Analytics.GameEvents.TitanEndFight(titan.CreatureConfigId, titan.GetLevelToDisplay(), titan.Ascension, battle.BattleGuid,
            100 - BattleStatsHelper.GetPercentOfHealthLeft(battle.Battlefield.EnemyTeam), Overkill(battle), results.EventDamage ?? 0, stats));
    }

    static string Overkill(BattleInProgress battle) => battle.Battlefield.Stats.TitanOverkillStatus switch
    {
        BattlefieldStats.TitanOverkillStatusType.FROM_START => "from_start",
        BattlefieldStats.TitanOverkillStatusType.AFTER => "after",
        _ => "no",
    };
}
