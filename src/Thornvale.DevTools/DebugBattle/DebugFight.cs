using Thornvale.Battles.Modes;
using Thornvale.Battles.Window;
using Thornvale.Combat.Engine;

namespace Thornvale.DevTools;

/// <summary>One debug battle. Nobody is asked to start it, and nobody pays for its end.</summary>
sealed class DebugFight(BattleRun run, BattleModeServices services, DebugBattleMode mode, IServerClock clock) : BattleFight(run, services)
{
    const string BattleId = "debug.battle.guid";
    const int LongerThanAnyBattle = 100_000;

    protected override async Task<Result<BattleInProgress>> Start()
    {
        var enemies = mode.CreateEnemies();
        Run.Config.BattleType = mode.Setup.BattleType;
        Run.Config.Waves = [.. enemies.Select(wave => new BattleConfig.WaveConfig { Enemies = [.. wave.Select(enemy => enemy.CreateCreatureDescription())] })];
        var rules = Run.Config.BattleType == BattleType.TITAN
            ? new BattlefieldRules { TimeLimit = new(clock.CurrentServerTime + LongerThanAnyBattle), DisplayDamageCounter = true, ShowRaidBossBreakWidget = true }
            : new BattlefieldRules { Revive = new(!Run.IsQuick, Run.Config.Revive) };
        var battle = await Services.Loader.Load(Run, BattleId, enemies, Services.Parameters.CreateDebugBattle(Run.Config), rules);
        battle.Battlefield.AutoPlay = Run.IsQuick;
        return new(battle);
    }

    protected override Task<Result<BattleResults>> Report(BattleInProgress battle, BattleStatus result, int seconds, int turns)
    {
        var (stats, isTitan) = (battle.Battlefield.Stats, Run.Config.BattleType == BattleType.TITAN);
        return Task.FromResult(new Result<BattleResults>(new BattleResults(battle.BattleGuid, result)
        {
            SavedTime = BattleTime.Of(turns),
            TurnCount = turns,
            Stars = result == BattleStatus.WON ? 3 : 0,
            IsQuick = Run.IsQuick,
            HeroChanges = [.. battle.Battlefield.HeroTeam.AllCreatures().Select(hero => new HeroLevelChange { HeroId = hero.Id, LevelBefore = hero.Creature.Level })],
            EventDamage = isTitan ? BattleStatsHelper.GetEnemyDamageReceivedPerCreature(stats).Values.Sum(damage => (long)damage) : null,
            HeroTeamFightData = isTitan ? BattleStatsHelper.GetCreaturesFightData(stats).ToBattleSummaryFightData(hero => hero >= 0) : [],
        }));
    }
}
